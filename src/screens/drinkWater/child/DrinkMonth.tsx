import dayjs from 'dayjs';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { drinkWaterImages } from '#/assets/images/drinkWater';
import { BackgroundPicture, Calendar, Card, MonthLine, Text } from '#/kit';
import type { DailyDrinking } from '#/screens/drinkWater/requests';
import { px, unitWidth } from '#/theme';
import { monthDays } from '#/utils/monthDays';

const weekdays = ['周一', '周二', '周三', '周四', '周五', '周六', '周天'];

type Props = {
  /** "YYYY-MM" */
  month: string;
  onChangeMonth: (month: string) => void;
  days: readonly DailyDrinking[];
  /** "YYYY-MM-DD", of any month. */
  day: string;
  onChangeDay: (day: string) => void;
};

/** A month, with a dot under each day on which something was drunk. */
export function DrinkMonth({ month, onChangeMonth, days, day, onChangeDay }: Props) {
  const marked = new Set(days.filter(({ drinkingRecords }) => drinkingRecords?.length).map(({ date }) => date));
  const move = (months: number) => () => onChangeMonth(dayjs(month).add(months, 'month').format('YYYY-MM'));
  return (
    <Card style={styles.month}>
      <MonthLine
        title={month}
        onBack={move(-1)}
        onForward={move(1)}
        backArrow={<Arrow source={drinkWaterImages.IWaterLeftArrow} />}
        forwardArrow={<Arrow source={drinkWaterImages.IWaterRightArrow} />}
      />
      <Calendar
        days={monthDays(month)}
        weekdays={weekdays}
        renderDay={(each) => <Day day={each} isChosen={each === day} isMarked={marked.has(each)} />}
        onPress={onChangeDay}
      />
    </Card>
  );
}

const Arrow = ({ source }: { source: ImageSourcePropType }) => (
  <Image source={source} resizeMode="contain" style={styles.arrow} />
);

function Day({ day, isChosen, isMarked }: { day: string; isChosen: boolean; isMarked: boolean }) {
  const number = (
    <Text variant="p1" style={{ color: isChosen ? '#fff' : '#323232' }}>
      {Number(day.slice(8))}
    </Text>
  );
  if (isChosen)
    return (
      <View style={styles.day}>
        <BackgroundPicture source={drinkWaterImages.DateBg} />
        {number}
      </View>
    );
  return (
    <View style={styles.day}>
      {number}
      {isMarked && <View style={styles.dot} />}
    </View>
  );
}

const styles = StyleSheet.create({
  month: { marginHorizontal: px(12), padding: 0, paddingBottom: px(12) },
  arrow: { width: px(14), height: px(14) },
  day: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 70 * unitWidth,
    height: 70 * unitWidth,
    marginVertical: px(3),
  },
  dot: { position: 'absolute', bottom: 1, width: 5, height: 5, borderRadius: 3, backgroundColor: '#17C5A6' },
});
