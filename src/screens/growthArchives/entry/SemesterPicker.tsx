import { Image, StyleSheet } from 'react-native';
import { growthArchivesImages } from '#/assets/images/growthArchives';
import { Pressable, pickOptions, Text, toast } from '#/kit';
import { useGrowthArchivesStore } from '#/store/useGrowthArchivesStore';
import { px } from '#/theme';
import type { useSemesters } from './useSemesters';

/** Names the semester that is shown, to choose another one. */
export function SemesterPicker({ request: { data = [] }, semester }: ReturnType<typeof useSemesters>) {
  const choose = async () => {
    if (!semester) return toast.middle('没有设置学期');
    const options = data.map(({ semesterId: value, semesterName: label }) => ({ value, label }));
    const chosen = await pickOptions({ title: '请选择学期', options, value: [semester.semesterId] });
    const found = data.find(({ semesterId }) => semesterId === chosen?.[0]?.value);
    if (found) useGrowthArchivesStore.getState().setSemesterId(found, true);
  };
  return (
    <Pressable hitSlop={12} onPress={choose} style={styles.chip}>
      <Text variant="h2" numberOfLines={1} style={styles.name}>
        {semester?.semesterName ?? '选择学期'}
      </Text>
      <Image source={growthArchivesImages.DownPull} style={styles.arrow} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: { flexDirection: 'row', alignItems: 'center', gap: px(6), flexShrink: 1 },
  name: { flexShrink: 1 },
  arrow: { width: px(10), height: px(10) },
});
