import { StyleSheet, View } from 'react-native';
import { Text } from '#/kit';
import { OrderFacts } from '#/screens/tavrelBaby/OrderFacts';
import type { VideoServiceOrder } from '#/services/requests/videoService';
import { px } from '#/theme';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { sharesOf } from './parentOrder';

/** How a payment is divided, for the school. */
export const Shares = ({ profit }: { profit: NonNullable<VideoServiceOrder['profit']> }) => (
  <OrderFacts title="分账信息">
    <View style={styles.shares}>
      {sharesOf(profit).map(([label, amount]) => (
        <View key={label} style={styles.share}>
          <Text variant="p4" color="gray300" textAlign="center">
            {label}
          </Text>
          <Text variant="p1">{amount}</Text>
        </View>
      ))}
    </View>
    <Text variant="p2" textAlign="right">
      合计：<Text variant="h3">￥{convertPriceFromCentToYuan(profit.total)}</Text>
    </Text>
  </OrderFacts>
);

const styles = StyleSheet.create({
  shares: { flexDirection: 'row', justifyContent: 'space-between' },
  share: { flex: 1, alignItems: 'center', justifyContent: 'space-between', gap: px(4) },
});
