import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { commBookImages } from '#/assets/images/commBook';
import { PictureGrid } from '#/components/media/upload/PictureGrid';
import type { Navigation } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Title } from '#/components/page/Title';
import { Loaded } from '#/components/requests/Loaded';
import { WaitForRequests } from '#/components/requests/WaitForRequests';
import { Button, KeyboardScrollView, Pressable, Text, TextArea, useStableCallback } from '#/kit';
import { AT_HOME, textHeading } from '#/screens/commBook/kinds';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { CheckList } from './CheckList';
import { withScores } from './reviewForm';
import { useReadReport } from './useReadReport';
import { type ReviewSubject, useReviewForm } from './useReviewForm';

/** Where a review is written: stars, words and pictures. */
export function CommentEdit(subject: ReviewSubject) {
  const { periodId, behaveType, isEdit } = subject;
  const { record, form, change, items, photos, isBusy, save } = useReviewForm(subject);
  const canSend = behaveType !== AT_HOME && !isEdit;
  useReadReport(periodId);

  const rate = useStableCallback((code: Id, score: number) =>
    change(({ scores }) => ({ scores: { ...scores, [code]: score } })),
  );

  return (
    <Loaded request={record}>
      {() => (
        <>
          <KeyboardScrollView contentContainerStyle={styles.page}>
            <View style={styles.review}>
              <WaitForRequests requests={[items]}>
                <Loaded request={items} isSmall>
                  {(all) => <CheckList list={withScores(all, form.scores)} onRate={rate} />}
                </Loaded>
                <View style={styles.heading}>
                  <Title name={textHeading(behaveType)} />
                  {behaveType !== AT_HOME && (
                    <TemplateLink
                      written={form.content}
                      onChoose={({ id: templateId, content }) => change({ templateId, content })}
                    />
                  )}
                </View>
                <View style={styles.written}>
                  <TextArea
                    boxed
                    rows={6}
                    maxLength={1500}
                    counter
                    value={form.content}
                    onChangeText={(content) => change({ content })}
                    placeholder="请在这里输入点评内容，让家长更了解宝贝的在园进步～"
                  />
                  <PictureGrid photos={form.photos} editing={photos} />
                </View>
              </WaitForRequests>
            </View>
          </KeyboardScrollView>
          <BottomBar>
            <Button
              size="large"
              type={canSend ? 'secondary' : 'primary'}
              title="保存"
              loading={isBusy}
              onPress={() => save(false)}
            />
            {canSend && <Button size="large" title="发送" loading={isBusy} onPress={() => save(true)} />}
          </BottomBar>
        </>
      )}
    </Loaded>
  );
}

type TemplateLinkProps = { written: string; onChoose: (template: { id: Id; content: string }) => void };

function TemplateLink({ written, onChoose }: TemplateLinkProps) {
  const navigation = useNavigation<Navigation<'CommBookStack'>>();
  const [templateText, setTemplateText] = useState('');
  const open = () =>
    navigation.navigate('CommentTemplateScreen', {
      written: written === templateText ? '' : written, // replacing the text of another template needs no confirmation
      callback(template) {
        setTemplateText(template.content);
        onChoose(template);
      },
    });
  return (
    <Pressable hitSlop={12} onPress={open} style={styles.link}>
      <Image source={commBookImages.templateIcon} style={styles.icon} />
      <Text variant="p2" color="accentText">
        评语模版
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: px(24) },
  review: { minHeight: px(120) },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingRight: px(16) },
  link: { flexDirection: 'row', alignItems: 'center', gap: px(4) },
  icon: { width: px(16), height: px(16), tintColor: themeColors.accentText },
  written: { gap: px(16), marginHorizontal: px(12) },
});
