import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { attendanceImages } from '#/assets/images/attendance';
import { CirclePercentage } from '#/components/controls/CirclePercentage';
import { Title } from '#/components/page/Title';
import { Loaded } from '#/components/requests/Loaded';
import type { RequestState } from '#/components/requests/useRequest';
import { Arrow, Card, Pressable, Text } from '#/kit';
import type { DateType } from '#/screens/attendance/DayMonthSwitch';
import type { Role } from '#/screens/attendance/requests/types';
import { RuleAlert } from '#/screens/attendance/rollCall/day/RuleAlert';
import { TileRow } from '#/screens/attendance/TileRow';
import type { Tile } from '#/screens/attendance/tiles';
import { px, unitWidth } from '#/theme';
import type { Totals } from './counts';

type Props<Answer> = {
  /** Whether it counts staff or children. */
  type: Role;
  dateType: DateType;
  request: RequestState<Answer>;
  totalsOf: (answer: Answer) => Totals;
  /** Opens the list of the people who are counted. */
  onPress: () => void;
  /** Rendered below the counts. */
  children?: ReactNode;
};

/** The counts of the whole school: for a day with the attendance rate, for a month in one row. */
export function SchoolBlock<Answer>({ type, dateType, request, totalsOf, onPress, children }: Props<Answer>) {
  const [showsRules, setShowsRules] = useState(false);
  return (
    <Card style={styles.block}>
      <View style={styles.head}>
        <Title name="全园统计" />
        <Pressable aria-label="统计规则说明" hitSlop={12} onPress={() => setShowsRules(true)}>
          <Image source={attendanceImages.questionMark} style={styles.icon} />
        </Pressable>
        <Pressable aria-label="全园统计详情" onPress={onPress} style={styles.more}>
          <Arrow />
        </Pressable>
      </View>
      <View style={dateType === 1 ? styles.day : styles.month}>
        <Loaded request={request} isSmall failure="发生错误">
          {(answer) => (
            <Pressable onPress={onPress}>
              {dateType === 1 ? <Day {...totalsOf(answer)} /> : <TileRow tiles={totalsOf(answer).tiles} />}
            </Pressable>
          )}
        </Loaded>
      </View>
      {children}
      <RuleAlert visible={showsRules} type={type} onPress={() => setShowsRules(false)} />
    </Card>
  );
}

const Day = ({ rate, tiles }: Totals) => (
  <View style={styles.columns}>
    <CirclePercentage attendRate={rate} title="出勤率" height={244 * unitWidth} />
    <View style={styles.tiles}>
      {tiles.map((tile) => (
        <TileLine key={tile.title} {...tile} />
      ))}
    </View>
  </View>
);

const TileLine = ({ title, number, unit }: Tile) => (
  <View style={styles.line}>
    <Text variant="p2" color="gray400">
      {title}
    </Text>
    <Text variant="p2">
      {number}
      <Text variant="p4" color="gray300">
        {unit}
      </Text>
    </Text>
  </View>
);

const styles = StyleSheet.create({
  block: { marginBottom: px(12), padding: 0, paddingBottom: px(16) },
  head: { flexDirection: 'row', alignItems: 'center', gap: px(6) },
  icon: { width: px(16), height: px(16) },
  more: { flex: 1, height: px(40), alignItems: 'flex-end', justifyContent: 'center', paddingRight: px(16) },
  // As high as the loaded content, so that the list below doesn't move.
  day: { minHeight: px(190), paddingHorizontal: px(16) },
  month: { minHeight: px(44), paddingHorizontal: px(6) },
  columns: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
  tiles: { width: px(120), gap: px(6) },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
});
