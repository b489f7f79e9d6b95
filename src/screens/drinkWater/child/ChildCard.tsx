import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { drinkWaterImages } from '#/assets/images/drinkWater';
import { Avatar, BackgroundPicture, Text } from '#/kit';
import { px } from '#/theme';

type Props = {
  studentName: string;
  avatar: string;
  cupNo: string;
  /** `times` and `amount` (in millilitres) are for the chosen day; undefined until they have loaded. */
  times?: number;
  amount?: number;
};

/** A child with its cup, and what it has drunk on a day. */
export const ChildCard = ({ studentName, avatar, cupNo, times, amount }: Props) => (
  <View style={styles.card}>
    <BackgroundPicture source={drinkWaterImages.InfoBg} resizeMode="stretch" />
    <View style={styles.line}>
      <Avatar uri={avatar} fallback={commonImages.babyHeaderIcon} />
      <View style={styles.who}>
        <Text variant="h2" numberOfLines={1}>
          {studentName}
        </Text>
        <Text variant="p3" numberOfLines={1}>
          水杯编码：{cupNo}
        </Text>
      </View>
      <Image source={drinkWaterImages.IconNilWater} style={styles.glass} />
    </View>
    <View style={[styles.line, styles.totals]}>
      <Text variant="p2">当日饮水次数：{times ?? '--'}次</Text>
      <Text variant="p2">当日饮水量：{amount ?? '--'}ml</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: px(12), margin: px(12), padding: px(16), borderRadius: px(12), overflow: 'hidden' },
  line: { flexDirection: 'row', alignItems: 'center', gap: px(12) },
  who: { flex: 1, gap: 2 },
  glass: { width: px(56), height: px(56) },
  totals: { justifyContent: 'space-between', flexWrap: 'wrap', rowGap: px(4) },
});
