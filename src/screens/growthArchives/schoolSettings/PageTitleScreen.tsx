import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { growthArchivesImages as images } from '#/assets/images/growthArchives';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { Button, Picture, Pressable, ScrollView, type SheetHandle, Text } from '#/kit';
import { TextSheet } from '#/screens/growthArchives/TextSheet';
import { px, themeColors, unitWidth } from '#/theme';
import { useCommonPageForm } from './useCommonPageForm';

/** `hint` says who fills in the page, and where. `top` is the position of its title, in units of the design. */
type Page = { type: number; picture: string; top: number; hint: string };

const byTeachers = '小提示：页面内容由老师在档案内编辑';
const byParents = '小提示：页面内容由家长在档案内编辑';

export const MyTeacher = titleScreen({
  type: 2,
  picture: images.MyTeacherPlaceHolder,
  top: 120,
  hint: '小提示：页面内容由老师在班级档案设置/档案内编辑',
});
export const MyInfo = titleScreen({ type: 3, picture: images.MyInfo, top: 150, hint: byParents });
export const MyFamily = titleScreen({ type: 4, picture: images.MyFamilyPlaceHolder, top: 90, hint: byParents });
export const ParentsWords = titleScreen({ type: 5, picture: images.ParentsWordsPlaceholder, top: 90, hint: byParents });
export const TeacherWords = titleScreen({
  type: 6,
  picture: images.TeacherWordsPlaceHolder,
  top: 90,
  hint: byTeachers,
});

function titleScreen(page: Page) {
  return () => <PageTitleScreen {...page} />;
}

/** Edits the title of one of the pages that all albums share, on a sample of the page. */
function PageTitleScreen({ type, picture, top, hint }: Page) {
  const { record, form, change, submit, isBusy } = useCommonPageForm(type, untitled, {
    unsaved: '标题尚未保存',
    success: '保存成功',
    closes: true,
  });
  const sheet = useRef<SheetHandle>(null);
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={record}>
        {({ title }) => (
          <ScrollView contentContainerStyle={styles.page}>
            <Text variant="h2">点击标题修改</Text>
            <Picture uri={picture} style={styles.sample}>
              <Pressable
                aria-label="标题"
                onPress={() => sheet.current?.show()}
                style={[styles.place, { top: top * unitWidth }]}
              >
                <Text style={styles.title}>{title}</Text>
              </Pressable>
            </Picture>
            <Button title="完成" width={400 * unitWidth} loading={isBusy} onPress={submit} />
            <Text variant="p3" color="gray300">
              {hint}
            </Text>
          </ScrollView>
        )}
      </Loaded>
      <TextSheet sheet={sheet} text={form.title} maxLength={10} onConfirm={(title) => change({ title })} />
    </Container>
  );
}

const untitled = { title: '' };

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: px(16), padding: px(16) },
  sample: { width: 670 * unitWidth, height: 948 * unitWidth, borderRadius: px(8) },
  // So that an empty title can be tapped, too.
  place: { position: 'absolute', left: 0, right: 0, minHeight: 60 * unitWidth },
  title: {
    color: '#C36C38',
    fontSize: 36 * unitWidth,
    lineHeight: 50 * unitWidth,
    fontWeight: 'bold',
    textAlign: 'center',
  },
});
