import { StyleSheet, View } from 'react-native';
import { Button as OfferButton } from '#/components/controls/Button';
import { Button } from '#/kit';
import { px } from '#/theme';
import { payBy } from '#/utils/codeTables';
import type { OpenOrder, OrderActions } from './useOpenOrders';

type Props = { order: OpenOrder; actions: OrderActions };

const HEIGHT = px(36);

/** The buttons for an order that hasn't been paid yet. */
export const OpenOrderButtons = ({ order, actions }: Props) => (
  <View style={styles.buttons}>
    <Button title="取消订单" type="secondary" style={styles.cancel} onPress={() => actions.cancel(order)} />
    {/* A transfer has already been sent, and waits for its review. */}
    {order.payMethod !== payBy.transfer && (
      <OfferButton
        title="立即付款"
        width={px(104)}
        height={HEIGHT}
        borderRadius={px(8)}
        textStyle={{ fontSize: px(15) }}
        onPress={() => actions.pay(order)}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center', gap: px(12) },
  cancel: { height: HEIGHT, paddingVertical: 0 },
});
