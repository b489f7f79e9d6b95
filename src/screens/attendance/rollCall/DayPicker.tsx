import dayjs from 'dayjs';
import { useRef } from 'react';
import { Image, StyleSheet } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { DateTimePicker } from '#/components/controls/picker';
import { Pressable, type SheetHandle, Text } from '#/kit';
import { useToday } from '#/screens/attendance/useToday';
import { px, themeColors } from '#/theme';

type Props = { day: string; onChange: (day: string) => void; elementId: string };

/** The day of a roll call, "YYYY-MM-DD", and the way to an earlier one. */
export function DayPicker({ day, onChange, elementId }: Props) {
  const picker = useRef<SheetHandle>(null);
  const today = useToday();
  return (
    <>
      <Pressable hitSlop={6} onPress={() => picker.current?.show()} style={styles.chip}>
        <Text variant="p2">{day}</Text>
        <Image source={commonImages.downArrowSolidGreyIcon} style={styles.arrow} />
      </Pressable>
      <DateTimePicker
        ref={picker}
        elementId={elementId}
        title="选择日期"
        minimumDate={new Date(2022, 0, 1)}
        maximumDate={dayjs(today).endOf('day').toDate()}
        getDateCallBack={({ dateStr }) => dateStr !== day && onChange(dateStr)}
      />
    </>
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
