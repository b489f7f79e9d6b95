import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { ListSection, ScrollView, Text, toast } from '#/kit';
import { RecordLine } from '#/screens/wallet/RecordLine';
import { type TopUpOrder, topUpRecodeDetail } from '#/screens/wallet/requests/topUp';
import { Thumbnails } from '#/screens/wallet/Thumbnails';
import { px, themeColors } from '#/theme';
import { payBy, payMethodFilter } from '#/utils/codeTables';
import { parseTime } from '#/utils/dates';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { proofPictures, topUpStatus } from './topUpOrders';
import { orderOf, useTopUpPayment } from './useTopUpPayment';

type Params = { orderNo: string };

/** One top-up. If its payment was cancelled, it can be paid here. */
export function TopUpLogDetailScreen({ route }: ScreenProps<'WalletStack', Params>) {
  const { orderNo = '' } = route.params ?? {};
  const order = useRequest(topUpRecodeDetail, [{ orderNo }]);
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={order}>{(order) => <Order order={order} />}</Loaded>
    </Container>
  );
}

function Order({ order }: { order: TopUpOrder }) {
  const { orderNo, tradeNo, payAmount, payMethod, payTime = 0 } = order;
  const isOnline = payMethod !== payBy.transfer;
  const proofs = proofPictures(order.payProofUrl);
  const payment = useTopUpPayment({
    onPaid: () => toast.middle('支付成功'),
    onUnpaid: () => toast.middle('支付失败'),
  });
  // Status 0 of an online order means that it is unpaid. But the status may change some time after the payment.
  const isOpen = isOnline && order.orderStatus === 0;
  const isPaid = payTime > 0 || payment.isArriving(orderNo);
  const status = topUpStatus(order, isOnline);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <ListSection>
        <RecordLine label="充值金额：" value={convertPriceFromCentToYuan(payAmount)} />
        <RecordLine label="充值单号：" value={orderNo} copied="复制成功" />
        {tradeNo && <RecordLine label="充值流水号：" value={tradeNo} copied="复制成功" />}
        <RecordLine label="支付方式：" value={payMethodFilter(payMethod)} />
        <RecordLine label="订单状态：" value={isOpen && isPaid ? '已支付' : status.text} color={status.color} />
        <RecordLine label="创建时间：" value={parseTime(order.createTime)} />
        {payTime > 0 && <RecordLine label="支付时间：" value={parseTime(payTime)} />}
        {proofs.length > 0 && (
          <View style={styles.proofs}>
            <Text variant="p2" color="gray300">
              付款凭证:
            </Text>
            <Thumbnails name="付款凭证" pictures={proofs} />
          </View>
        )}
      </ListSection>
      {isOpen && !isPaid && (
        <Button
          title="立即支付"
          disabled={payment.isBusy}
          onPress={() => void payment.pay(payAmount, payMethod, orderOf(orderNo))}
          style={styles.pay}
          width="auto"
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: px(24) },
  proofs: { gap: px(12), paddingVertical: px(10), paddingHorizontal: px(16) },
  pay: { marginTop: px(24), marginHorizontal: px(16) },
});
