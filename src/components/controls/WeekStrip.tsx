import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Calendar, Pressable, Text } from '#/kit';
import { useToday } from '#/services/useToday';
import { userStore } from '#/store/userStore';
import { hairlineWidth, px, themeColors, unitWidth } from '#/theme';
import { weekDays } from '#/utils/monthDays';

type Props = {
  /** "YYYY-MM-DD" */
  selectedDate: string;
  /** Shown between "上一周" and "下一周". */
  title: string;
  onChangeDate: (date: string) => void;
  /** `false` if the user chooses only a week, not a day. */
  hasDays?: boolean;
  /** The diameter of the circle behind a day. */
  daySize?: number;
  /** Renders a mark under a day. */
  renderMark?: (day: string) => ReactNode;
};

/** The week of `selectedDate`: the user can choose one of its days, or go to the previous or next week. */
export function WeekStrip({
  selectedDate,
  title,
  onChangeDate,
  hasDays = true,
  daySize = 45 * unitWidth,
  renderMark,
}: Props) {
  const isParentApp = userStore((state) => state.appType === 3);
  const move = (days: number) => () => onChangeDate(dayjs(selectedDate).add(days, 'day').format('YYYY-MM-DD'));
  const today = useToday();

  return (
    <View style={styles.strip}>
      <View style={styles.weeks}>
        <Pressable style={styles.step} onPress={move(-7)}>
          <Arrow source={isParentApp ? commonImages.leftArrowActYellowIcon : commonImages.leftArrowActBuleIcon} />
          <Text variant="p2">上一周</Text>
        </Pressable>
        <Text variant="h3" role="heading">
          {title}
        </Text>
        <Pressable style={styles.step} onPress={move(7)}>
          <Text variant="p2">下一周</Text>
          <Arrow source={isParentApp ? commonImages.rightArrowActYellowIcon : commonImages.rightArrowActBuleIcon} />
        </Pressable>
      </View>
      {hasDays && (
        <View style={styles.days}>
          <Calendar
            days={weekDays(selectedDate)}
            renderDay={(day) => (
              <>
                <Day day={day} size={daySize} isToday={day === today} isChosen={day === selectedDate} />
                {renderMark && <View style={styles.mark}>{renderMark(day)}</View>}
              </>
            )}
            onPress={onChangeDate}
          />
        </View>
      )}
    </View>
  );
}

const Arrow = ({ source }: { source: ImageSourcePropType }) => <Image source={source} style={styles.arrow} />;

type DayProps = { day: string; size: number; isToday: boolean; isChosen: boolean };

function Day({ day, size, isToday, isChosen }: DayProps) {
  const fill = isToday ? themeColors.primaryColor : themeColors.primary2001A;
  const marked = isToday && isChosen ? themeColors.textColor : themeColors.accentText;
  const color = isToday || isChosen ? marked : themeColors.gray300;
  return (
    <View style={[styles.day, { width: size, height: size }, isChosen && { backgroundColor: fill }]}>
      <Text style={[styles.number, { color }]}>{Number(day.slice(8))}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { backgroundColor: '#fff', borderBottomWidth: hairlineWidth, borderColor: themeColors.gray100 },
  weeks: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: px(12) },
  step: { flexDirection: 'row', alignItems: 'center', gap: px(6), height: px(48), paddingHorizontal: px(4) },
  arrow: { width: 36 * unitWidth, height: 36 * unitWidth },
  days: { paddingBottom: px(8) },
  day: {
    marginVertical: px(8),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px(28),
  },
  number: { fontSize: 26 * unitWidth, lineHeight: 36 * unitWidth },
  mark: { height: px(16), marginTop: px(-4) },
});
