import { StyleSheet, View } from 'react-native';
import { toastOnError } from '#/components/documents/toastOnError';
import { copyText } from '#/device/clipboard';
import { openWebAddress } from '#/device/openOutside';
import { Pressable, Text } from '#/kit';
import type { HardwareOrder } from '#/screens/hardware/requests/orders';
import { OrderFacts } from '#/screens/tavrelBaby/OrderFacts';
import { settings } from '#/settings';
import { px } from '#/theme';
import { keysOf } from '#/utils/keysOf';

type Shipment = NonNullable<HardwareOrder['orderSendRecordList']>[number];

/** The devices that have been sent. A tap copies the tracking number, and opens the website that takes it. */
export function Shipments({ shipments }: { shipments: readonly Shipment[] }) {
  const keys = keysOf(shipments.map(({ delivery_id }) => delivery_id));
  return (
    <OrderFacts>
      {shipments.map(({ product, delivery_id }, index) => (
        <View key={keys[index]} style={styles.shipment}>
          <Text variant="p2">
            <Text color="gray300">商品{index + 1}:</Text> {product?.name}
          </Text>
          <View style={styles.line}>
            <Text variant="p2" color="gray300">
              单号:
            </Text>
            <Pressable hitSlop={12} onPress={() => track(delivery_id)}>
              <Text variant="p2" color="accentText">
                点击复制并查询单号
              </Text>
            </Pressable>
          </View>
        </View>
      ))}
    </OrderFacts>
  );
}

const track = (delivery_id: string) =>
  void toastOnError(
    copyText(delivery_id).then(() => openWebAddress(settings.parcelTrackingUrl)),
    '无法打开查询网站',
  );

const styles = StyleSheet.create({
  shipment: { gap: px(8) },
  line: { flexDirection: 'row', gap: px(8) },
});
