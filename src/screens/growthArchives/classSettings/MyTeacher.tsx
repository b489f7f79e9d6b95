/*
 * Edits the teachers' page inside a hosted web page. The form holds the fields of all three
 * possible teachers; `pageData` turns them into what the hosted page renders, and `teacherField`
 * translates an edited element back into a form field. The sheet changes how many teachers are
 * shown, and `teachersToSave` cuts the fields down to that number when the form is submitted.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { growthArchivesImages as images } from '#/assets/images/growthArchives';
import type { HostedPageHandle } from '#/components/page/HostedPage';
import { Loaded } from '#/components/requests/Loaded';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { Picture, Pressable, Sheet, type SheetHandle, Text } from '#/kit';
import type { ClassKey } from '#/screens/growthArchives/requests/archives';
import { myTeacherInfo, myTeacherInfoUpdate } from '#/screens/growthArchives/requests/classPages';
import { filledFields } from '#/screens/growthArchives/template/filledFields';
import { TemplateEditor } from '#/screens/growthArchives/template/TemplateEditor';
import { webUrl } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { noTeachers, pageData, type Teachers, teacherField, teachersToSave } from './teacherPage';

/** Edits the albums' page about the teachers of the class. */
export function MyTeacher(classKey: ClassKey) {
  // `filledFields` drops stored fields that are empty, so the placeholders of `noTeachers` can
  // stand in for them.
  const { record, form, change, submit, isBusy } = useRecordForm({
    empty: noTeachers,
    record: { question: myTeacherInfo, args: [classKey], read: ({ page }) => filledFields(page, noTeachers) },
    // Teachers beyond the chosen template are left out of the request, even though the form still
    // holds their texts.
    save: (teachers) => myTeacherInfoUpdate({ ...classKey, ...teachersToSave(teachers) }),
    unsaved: '老师介绍尚未保存',
    success: '修改成功',
  });
  // Gives access to the hosted page, so that `choose` can post new data to it.
  const page = useRef<HostedPageHandle>(null);
  const templateSheet = useRef<SheetHandle>(null);

  // Switches to a template with another number of teachers. Only `tmpType` changes in the form, so
  // going from three teachers to one and back again keeps the texts of the second and third.
  const choose = (tmpType: Teachers['tmpType']) => {
    templateSheet.current?.close();
    change({ tmpType });
    // `form` is still the one of the current render, so the new `tmpType` has to be merged in by
    // hand. Going from 1 to 3, `pageData(form)` alone would post "myTeacher" again instead of
    // "myTeacher3".
    page.current?.post({ initData: pageData({ ...form, tmpType }) });
  };
  return (
    <Loaded request={record}>
      {() => (
        <>
          <TemplateEditor
            page={page}
            link={webUrl`/album/template`}
            data={{ initData: pageData(form) }}
            loadedAt={record.answeredAt}
            checkElement={(element) => (/^[234]-1$/.test(element) ? '标题需要园长在学校档案设置中修改' : undefined)}
            onChange={(element, value) => {
              // Element "3-5" gives `name2`, whose value is changed. Titles such as "3-1" have no
              // field, and a change to them is ignored.
              const field = teacherField(element);
              if (field) change({ [field]: value });
            }}
            onSubmit={submit}
            isBusy={isBusy}
            action={{ title: '更换模板', onPress: () => templateSheet.current?.show() }}
          >
            <Text variant="p1">点击文字或者图片修改</Text>
          </TemplateEditor>
          <Sheet ref={templateSheet}>
            <Text role="heading" variant="h2" textAlign="center" style={styles.title}>
              请选择模板
            </Text>
            <View style={styles.templates}>
              {choices.map(({ tmpType, picture, label }) => (
                <Pressable key={tmpType} aria-label={label} onPress={() => choose(tmpType)} style={styles.template}>
                  <Picture uri={picture} radius={px(6)} style={styles.picture} />
                </Pressable>
              ))}
            </View>
          </Sheet>
        </>
      )}
    </Loaded>
  );
}

/**
 * `tmpType` equals the number of teachers on the page. `as const` keeps the literal types 1, 2 and
 * 3, where a plain array would widen them to `number`.
 */
const choices = [
  { tmpType: 1, picture: images.MyTeacherPlaceHolder, label: '一位老师' },
  { tmpType: 2, picture: images.MyTeacherPlaceHolder2, label: '两位老师' },
  { tmpType: 3, picture: images.MyTeacherPlaceHolder3, label: '三位老师' },
] as const;

/**
 * The pictures share the width of the row equally, and their height follows from the aspect ratio:
 * a picture 335 wide becomes 474 high.
 */
const styles = StyleSheet.create({
  title: { paddingVertical: px(14) },
  templates: { flexDirection: 'row', gap: px(12), paddingHorizontal: px(16), paddingBottom: px(24) },
  template: { flex: 1 },
  picture: { height: undefined, aspectRatio: 670 / 948 },
});
