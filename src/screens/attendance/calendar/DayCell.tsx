import { StyleSheet, View } from 'react-native';
import { Text } from '#/kit';
import type { CalendarDay } from '#/screens/attendance/requests/records';
import { px, themeColors } from '#/theme';

type Props = {
  /** "YYYY-MM-DD" */
  day: string;
  isInMonth: boolean;
  isToday: boolean;
  isSelected: boolean;
  /** Undefined for days of other months, and until the month has loaded. */
  attendance?: CalendarDay;
};

const ABSENT = '#FF6767';

/** A day's number over its first and last punch. */
export function DayCell({ day, isInMonth, isToday, isSelected, attendance }: Props) {
  const isAbsent = attendance?.status === 2;
  const isFilled = isToday && isSelected;
  const ringColor = isAbsent ? ABSENT : themeColors.primaryColor;
  const highlightColor = isAbsent ? ABSENT : themeColors.accentText;
  const normalColor = isAbsent ? ABSENT : themeColors.gray500;
  const color = isFilled ? themeColors.textColor : isToday || isSelected ? highlightColor : normalColor;
  return (
    <View style={styles.cell}>
      <View style={[styles.ring, isSelected && { borderColor: ringColor }, isFilled && { backgroundColor: ringColor }]}>
        <Text variant="p1" style={{ color: isInMonth ? color : '#ddd' }}>
          {Number(day.slice(8))}
        </Text>
      </View>
      {isAbsent ? (
        <Text variant="p5" style={{ color: ABSENT }}>
          缺
        </Text>
      ) : (
        attendance &&
        [attendance.startTime, attendance.endTime].map((time, index) => (
          <Text key={index === 0 ? 'first' : 'last'} variant="p5" color="gray300">
            {time || (attendance.isWork === 1 ? '--' : '')}
          </Text>
        ))
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The same height with and without punch times, so that the rows don't move when the times arrive.
  cell: { alignItems: 'center', height: px(64) },
  ring: {
    width: px(30),
    height: px(30),
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 1,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: px(15),
  },
});
