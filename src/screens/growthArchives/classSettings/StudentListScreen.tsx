/*
 * Lists the themes of a class and lets the user add, edit, delete and reorder them. `useThemes`
 * supplies the themes already in the order to show, together with the function that the grid calls
 * after a drag. Adding and editing open the same screen, and deleting asks for confirmation first.
 */
import { useNavigation } from '@react-navigation/native';
import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { growthArchivesImages } from '#/assets/images/growthArchives';
import { SortableGrid } from '#/components/controls/SortableGrid';
import type { Navigation } from '#/components/navigation/routes';
import { CreateRow } from '#/components/page/CreateRow';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { ListRow, Pressable, ScrollView, Text, toast } from '#/kit';
import type { ClassKey } from '#/screens/growthArchives/requests/archives';
import { type ArchiveTheme, subjectDel } from '#/screens/growthArchives/requests/themes';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { useThemes } from './useThemes';

/**
 * The message in `add` repeats this number in its text, so change both together.
 */
const MAX_THEMES = 7;

/** The themes of a class: the chapters of its albums. */
export function StudentListScreen(classKey: ClassKey) {
  // A new order is shown at once, while it is still being saved. If saving fails, `useThemes`
  // drops it and the list returns to the order from before.
  const { themes, sort } = useThemes(classKey);
  const navigation = useNavigation<Navigation<'GrowthArchivesStack'>>();
  // One action serves all rows: the tapped row passes the id of its theme to `run`.
  const deleting = useAction((id: Id) => subjectDel({ id }), {
    confirms: { title: '提示', content: '确定删除该主题？', confirmText: '确定' },
    success: '删除成功',
  });
  const add = () => {
    // With six themes the screen still opens; with seven only the message appears. Themes that
    // haven't loaded count as none.
    if ((themes.data?.length ?? 0) >= MAX_THEMES) toast.middle('主题不能超过7个');
    else navigation.navigate('AddThemeScreen');
  };
  // Hands over the current values of the theme. `add` passes no parameters, so the presence of an
  // `id` distinguishes editing from adding.
  const edit = ({ id, name, intro, labelInfo }: ArchiveTheme) =>
    navigation.navigate('AddThemeScreen', { id, name, intro, labelInfo });

  return (
    <Loaded request={themes}>
      {(all) => (
        <ScrollView>
          <View style={styles.hints}>
            <Text variant="p3" color="gray300">
              系统预设6个默认主题，老师可自定义主题
            </Text>
            <Text variant="p3" color="gray300">
              通用页和“家庭时光”主题会自动生成，无需重复添加，家长的记录都会自动归类到“家庭时光”主题中
            </Text>
          </View>
          <CreateRow title="添加主题" isPlain onPress={add} />
          <SortableGrid items={all} idOf={({ id }) => String(id)} onSort={sort}>
            {(theme) => (
              <ListRow
                title={theme.name}
                left={<Image source={growthArchivesImages.Expand} style={styles.icon} />}
                right={
                  <View style={styles.buttons}>
                    <Pressable aria-label={`编辑${theme.name}`} hitSlop={12} onPress={() => edit(theme)}>
                      <Image source={commonImages.editIcon} style={styles.icon} />
                    </Pressable>
                    <Pressable aria-label={`删除${theme.name}`} hitSlop={12} onPress={() => deleting.run(theme.id)}>
                      <Image source={commonImages.deleteIcon} style={styles.icon} />
                    </Pressable>
                  </View>
                }
              />
            )}
          </SortableGrid>
        </ScrollView>
      )}
    </Loaded>
  );
}

const styles = StyleSheet.create({
  hints: { gap: px(4), padding: px(16) },
  icon: { width: px(20), height: px(20) },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: px(24) },
});
