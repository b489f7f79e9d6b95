import dayjs from 'dayjs';
import { Image, StyleSheet } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { pickDay } from '#/components/controls/picker/pickDay';
import { Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';
import { platformTime } from '#/utils/platformTime';

/** The day of a roll call, "YYYY-MM-DD", and the way to an earlier one. */
export function DayPicker({ day, onChange }: { day: string; onChange: (day: string) => void }) {
  const choose = async () => {
    const chosen = await pickDay({ value: dayjs(day).toDate(), maximum: new Date(platformTime()) });
    if (chosen && chosen !== day) onChange(chosen);
  };
  return (
    <Pressable hitSlop={6} onPress={choose} style={styles.chip}>
      <Text variant="p2">{day}</Text>
      <Image source={commonImages.downArrowSolidGreyIcon} style={styles.arrow} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(6),
    height: px(32),
    paddingHorizontal: px(14),
    borderRadius: px(16),
    backgroundColor: themeColors.gray50,
  },
  arrow: { width: px(10), height: px(10) },
});
