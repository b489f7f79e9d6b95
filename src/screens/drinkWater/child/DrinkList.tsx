import { Image, StyleSheet, View } from 'react-native';
import { drinkWaterImages } from '#/assets/images/drinkWater';
import { Title } from '#/components/page/Title';
import { Card, Empty, Text } from '#/kit';
import type { DailyDrinking } from '#/screens/drinkWater/requests';
import { hairlineWidth, px, themeColors } from '#/theme';
import { parseTime } from '#/utils/dates';

/** Each drink of a day. */
export const DrinkList = ({ drinks }: { drinks: NonNullable<DailyDrinking['drinkingRecords']> }) => (
  <Card style={styles.list}>
    <Title name="饮水记录" />
    {drinks.length === 0 && <Empty emptyText="暂无饮水记录～" style={{ paddingBottom: px(24) }} />}
    {drinks.map(({ drinkingAmount, drinkingTime }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two drinks can be equal, and the order never changes
      <View key={index} style={styles.drink}>
        <Image source={drinkWaterImages.IconWater} style={styles.icon} />
        <Text variant="p3" style={styles.amount}>
          饮水量：{drinkingAmount}ml
        </Text>
        <Image source={drinkWaterImages.IconWaterD} style={styles.icon} />
        <Text variant="p3">水温：常温</Text>
        <Text variant="p4" color="gray300" style={styles.time}>
          {parseTime(drinkingTime, '{y}-{m}-{d} {h}:{i}')}
        </Text>
      </View>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  list: { margin: px(12), overflow: 'hidden', padding: 0 },
  drink: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    gap: px(4),
    minHeight: px(48),
    paddingVertical: px(6),
    marginHorizontal: px(12),
    borderTopWidth: hairlineWidth,
    borderColor: themeColors.gray100,
  },
  icon: { width: px(16), height: px(16) },
  amount: { flexGrow: 1 },
  time: { marginLeft: 'auto', paddingLeft: px(4) },
});
