/*
 * Uses one form for both adding and changing a theme, and the `id` in the params decides between
 * them throughout. The params fill the form at first; for an existing theme the class's list is
 * then requested and the matching entry read from it. Both sources pass through `fieldsOf`, so the
 * form has one shape. Title and introduction are typed here, while labels are chosen on another
 * screen that returns them through a callback.
 */
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { Button, Chip, Chips, FormItem, KeyboardScrollView, ListSection, Text, TextArea, TextItem } from '#/kit';
import { type ArchiveTheme, subjectAdd, subjectEdit, subjectList } from '#/screens/growthArchives/requests/themes';
import { useSelectedArchive } from '#/screens/growthArchives/useSelectedArchive';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';

/** Without an `id` it is a new theme. */
type Params = { id: Id; name: string; intro: string; labelInfo: ArchiveTheme['labelInfo'] };

/** Edits a theme of the class's archives. Moments with one of its labels are added to it automatically. */
export function AddThemeScreen({ route, navigation }: ScreenProps<'GrowthArchivesStack', Params>) {
  // A new theme may come without any params, which leaves all four values undefined.
  const { id, name, intro, labelInfo } = route.params ?? {};
  const { semesterId, deptId } = useSelectedArchive();
  const theme = useRecordForm({
    empty: fieldsOf({ name, intro, labelInfo }),
    record: id
      ? {
          question: subjectList,
          args: [{ semesterId, deptId }],
          // An id can be a string or a number, so both sides are compared as strings: '31' finds
          // 31. Without a match the result is undefined.
          read: (themes) => themes.filter((one) => String(one.id) === String(id)).map(fieldsOf)[0],
        }
      : undefined,
    // Only for a new theme: the school's own themes may have no introduction, and can still be changed.
    check: (form) => (id ? undefined : checkTheme(form)),
    save({ labels, ...texts }) {
      // The form keeps label names for the chips, but only the ids are sent: `[{ labelId: 5, name
      // }]` becomes `[5]`.
      const form = { ...texts, label: labels.map(({ labelId }) => labelId) };
      // A new theme needs the semester and class it belongs to; an existing one is addressed by
      // its id alone.
      return id ? subjectEdit({ ...form, id }) : subjectAdd({ ...form, semesterId, deptId });
    },
    unsaved: '主题尚未保存',
    closes: true,
  });

  const { labels } = theme.form;
  // Holds the button back only until the first data arrives; loading again later doesn't block it.
  const isLoading = theme.record.isLoading && !theme.record.data;
  const chooseLabels = () =>
    navigation.navigate('GrowthArchivesLabelScreen', {
      isIndex: false,
      selectedLableData: JSON.stringify(labels),
      // The chosen labels replace the whole list, so one that was deselected disappears from the
      // form as well.
      callback: (chosen) => theme.change({ labels: chosen }),
    });
  return (
    <Container backgroundColor={themeColors.gray50}>
      {/* Shows what the list has passed until the theme has been loaded. */}
      <Loaded request={{ ...theme.record, data: theme.record.refusal === undefined ? theme.form : undefined }}>
        {() => (
          <>
            <KeyboardScrollView>
              <ListSection>
                <TextItem title="标题" placeholder="请输入标题" maxLength={10} {...theme.text('name')} />
                <FormItem title="详情" isStacked>
                  <TextArea placeholder="请输入详情" maxLength={400} counter boxed {...theme.text('intro')} />
                </FormItem>
              </ListSection>
              <ListSection>
                <Chips style={{ padding: px(16) }}>
                  <Button type="secondary" title="添加标签" style={styles.add} onPress={chooseLabels} />
                  {labels.map((label) => (
                    <Chip key={label.labelId} text={label.name} />
                  ))}
                </Chips>
              </ListSection>
              <Text variant="p3" color="gray300" style={styles.hint}>
                (主题关联标签后方便动态的自动导入哦～)
              </Text>
            </KeyboardScrollView>
            <BottomBar>
              <Button size="large" title="完成" loading={theme.isBusy || isLoading} onPress={theme.submit} />
            </BottomBar>
          </>
        )}
      </Loaded>
    </Container>
  );
}

/**
 * Missing texts become empty strings and missing labels, null included, an empty list, so the form
 * never deals with absent values. `labelName` is renamed to `name`, the key used for the chips and
 * the label screen.
 */
const fieldsOf = ({ name = '', intro = '', labelInfo }: Partial<ArchiveTheme>) => ({
  name,
  intro,
  labels: (labelInfo ?? []).map(({ labelId, labelName }) => ({ labelId, name: labelName })),
});

/**
 * Reports only the first problem, the title before the introduction; undefined means that the
 * theme may be saved.
 */
function checkTheme({ name, intro }: { name: string; intro: string }) {
  if (!name) return '请输入主题标题';
  return intro ? undefined : '请输入主题介绍';
}

const styles = StyleSheet.create({
  add: { borderWidth: 1, borderStyle: 'dashed' },
  hint: { paddingVertical: px(8), paddingHorizontal: px(28) },
});
