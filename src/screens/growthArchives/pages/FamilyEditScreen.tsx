import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { Button, FormItem, Icon, KeyboardScrollView, ListSection, Picture, Pressable, Text, TextArea } from '#/kit';
import { px, themeColors, unitWidth } from '#/theme';
import { type PageParams, usePageForm } from './usePageForm';

const empty = { image: '', describe: '' };

/** Edits the album's page about the child's family: a photo and a few words. */
export function FamilyEditScreen({ route }: ScreenProps<'GrowthArchivesStack', PageParams>) {
  const { record, change, text, upload, submit, isBusy } = usePageForm(route.params, empty, problemOf);
  const choosePhoto = () => void upload.handleCropPicker(900, 600, ({ url }) => change({ image: url }));

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={record}>
        {({ image }) => (
          <>
            <KeyboardScrollView>
              <ListSection>
                <FormItem title="家庭照片" isStacked>
                  <FamilyPhoto image={image} isBusy={isBusy} onPress={choosePhoto} />
                </FormItem>
                <FormItem title="家庭简介" isStacked>
                  <TextArea {...text('describe')} placeholder="请输入内容" maxLength={300} rows={5} counter boxed />
                </FormItem>
              </ListSection>
            </KeyboardScrollView>
            <BottomBar>
              <Button size="large" title="确定" loading={isBusy} onPress={submit} />
            </BottomBar>
          </>
        )}
      </Loaded>
    </Container>
  );
}

function problemOf({ image, describe }: typeof empty) {
  if (!image.trim()) return '请上传照片';
  return describe.trim() ? undefined : '请输入内容';
}

type PhotoProps = { image: string; isBusy: boolean; onPress: () => void };

const FamilyPhoto = ({ image, isBusy, onPress }: PhotoProps) => (
  <Pressable disabled={isBusy} onPress={onPress} style={styles.photo}>
    <Picture uri={image} height="100%" radius={px(12)}>
      {image ? (
        <View style={styles.band}>
          <Icon name="pencil-simple" size={px(18)} color="#fff" />
          <Text variant="p2" color="white">
            点击修改
          </Text>
        </View>
      ) : (
        <View style={styles.empty}>
          <Icon name="plus" color={themeColors.gray300} />
          <Text variant="p2" color="gray300">
            上传照片
          </Text>
        </View>
      )}
    </Picture>
  </Pressable>
);

const styles = StyleSheet.create({
  photo: { alignSelf: 'center', width: 480 * unitWidth, height: 320 * unitWidth },
  empty: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: px(6) },
  band: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: px(6),
    marginTop: 'auto',
    paddingVertical: px(8),
    backgroundColor: 'rgba(0,0,0,.45)',
  },
});
