import dayjs from 'dayjs';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { pickMonth } from '#/components/controls/picker/pickDay';
import { Calendar, MonthLine, Pressable, toast } from '#/kit';
import type { CalendarDay } from '#/screens/attendance/requests/records';
import { useToday } from '#/services/useToday';
import { userStore } from '#/store/userStore';
import { px, unitWidth } from '#/theme';
import { monthDays, weekDays } from '#/utils/monthDays';
import { DayCell } from './DayCell';

type Props = {
  /** The selected day; its month is the one that is shown. */
  startDate: string;
  /** Shows the day's week only. */
  weekMode: boolean;
  /** The attendance on the days of the month. */
  normalDay: readonly CalendarDay[];
  /** Called with the day to select in the new month. */
  onChangeMonth: (day: string) => void;
  onChangeDate: (day: string) => void;
  toggleShowWeek: () => void;
};

/** A person's month, or a week of it, with the first and the last punch of each day. */
export function AttendanceCalendar({
  startDate,
  weekMode,
  normalDay,
  onChangeMonth,
  onChangeDate,
  toggleShowWeek,
}: Props) {
  const today = useToday();
  const month = startDate.slice(0, 7);
  const hasNext = month < today.slice(0, 7);
  const arrows = userStore((user) => user.appType === 3) ? yellowArrows : blueArrows;
  const move = (months: number) => () => onChangeMonth(dayjs(startDate).add(months, 'month').format('YYYY-MM-DD'));
  const unlessInFuture = (choose: (day: string) => void) => (day: string) => {
    if (day > today) toast.bottom('所选日期不能大于当前日期！');
    else choose(day);
  };
  const chooseMonth = async () => {
    const chosen = await pickMonth(month);
    if (!chosen) return;
    const months = dayjs(chosen).diff(today.slice(0, 7), 'month');
    unlessInFuture(onChangeMonth)(dayjs(today).add(months, 'month').format('YYYY-MM-DD')); // the same day of that month
  };

  return (
    <View>
      <MonthLine
        title={dayjs(startDate).format('YYYY年MM月')}
        onPressTitle={chooseMonth}
        onBack={move(-1)}
        onForward={hasNext ? move(1) : undefined}
        backArrow={<Arrow source={commonImages[arrows.back]} />}
        forwardArrow={<Arrow source={commonImages[hasNext ? arrows.forward : arrows.end]} />}
      />
      <Calendar
        days={weekMode ? weekDays(startDate) : monthDays(startDate, { isFilled: true })}
        renderDay={(day) => (
          <DayCell
            day={day}
            isInMonth={day.startsWith(month)}
            isToday={day === today}
            isSelected={day === startDate}
            attendance={day.startsWith(month) ? normalDay.find((one) => one.day === Number(day.slice(8))) : undefined}
          />
        )}
        onPress={unlessInFuture(onChangeDate)}
      />
      <Pressable
        aria-label={weekMode ? '展开整月' : '收起'}
        aria-expanded={!weekMode}
        hitSlop={8}
        onPress={toggleShowWeek}
        style={styles.toggle}
      >
        <Image
          source={commonImages.moreCalendarArrowIcon}
          style={[styles.toggleIcon, weekMode && { transform: [{ rotate: '180deg' }] }]}
        />
      </Pressable>
    </View>
  );
}

const yellowArrows = {
  back: 'leftArrowActYellowIcon',
  forward: 'rightArrowActYellowIcon',
  end: 'rightArrowYellowIcon',
} as const;
const blueArrows = {
  back: 'leftArrowActBuleIcon',
  forward: 'rightArrowActBuleIcon',
  end: 'rightArrowBuleIcon',
} as const;

const Arrow = ({ source }: { source: ImageSourcePropType }) => <Image source={source} style={styles.arrow} />;

const styles = StyleSheet.create({
  arrow: { width: 36 * unitWidth, height: 36 * unitWidth },
  toggle: { alignSelf: 'center', padding: px(8) },
  toggleIcon: { width: 66 * unitWidth, height: 14 * unitWidth, resizeMode: 'contain' },
});
