import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '#/kit/Pressable';
import { Text } from '#/kit/Text';
import { columnWidth, px } from '#/theme';
import { daysAfterMonday } from '#/utils/monthDays';

type Props = {
  /** Successive days, "YYYY-MM-DD": a month or a week of `utils/monthDays`. */
  days: readonly string[];
  /** Monday first. */
  weekdays?: readonly string[];
  renderDay: (day: string) => ReactNode;
  onPress: (day: string) => void;
};

const monday = ['一', '二', '三', '四', '五', '六', '日'];

/** Days under their weekdays. `renderDay` decides how a day looks. */
export function Calendar({ days, weekdays = monday, renderDay, onPress }: Props) {
  const [first] = days;
  const before = first === undefined ? 0 : daysAfterMonday(first);
  return (
    <View>
      <View style={styles.days}>
        {weekdays.map((name) => (
          <Text key={name} variant="p4" color="gray300" style={[styles.cell, styles.weekday]}>
            {name}
          </Text>
        ))}
      </View>
      <View style={styles.days}>
        {before > 0 && <View style={{ width: columnWidth(7 / before) }} />}
        {days.map((day) => (
          <Pressable key={day} aria-label={labelOf(day)} onPress={() => onPress(day)} style={styles.cell}>
            {renderDay(day)}
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const labelOf = (day: string) => `${Number(day.slice(5, 7))}月${Number(day.slice(8))}日`;

const styles = StyleSheet.create({
  days: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: columnWidth(7), alignItems: 'center' },
  weekday: { paddingVertical: px(8), textAlign: 'center' },
});
