import { StyleSheet } from 'react-native';
import { ImagePreview } from '#/components/media/ImagePreview';
import { navigate, push } from '#/components/navigation/navigate';
import { BottomBar } from '#/components/page/BottomBar';
import { shownStatus } from '#/components/payment/paymentStatus';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { ProductItem } from '#/components/shop/ProductItem';
import { Button, Picture, Pressable, ScrollView, Text } from '#/kit';
import { getOrderDetail, type HardwareOrder } from '#/screens/hardware/requests/orders';
import { aroundFacts, OrderFacts } from '#/screens/tavrelBaby/OrderFacts';
import { OrderTitle } from '#/screens/tavrelBaby/OrderTitle';
import type { Id } from '#/services/serviceAddresses';
import { usePaymentStore } from '#/store/usePaymentStore';
import { px } from '#/theme';
import { freightPaymentFilter, orderStatusFilter, payStatusFilter } from '#/utils/codeTables';
import { imageThumbnail } from '#/utils/thumbnails';
import { Shipments } from './Shipments';

/** One order of the school in the device shop. */
export function HardwareDetail({ orderId }: { orderId: Id }) {
  const detail = useRequest(getOrderDetail, [{ order_id: orderId }]);
  return <Loaded request={detail}>{(detail) => <DeviceOrder detail={detail} />}</Loaded>;
}

function DeviceOrder({ detail }: { detail: HardwareOrder }) {
  const { order, institution, orderDelivery: delivery } = detail;
  const isArriving = usePaymentStore((payments) => payments.isArriving('devices', order?.order_id ?? ''));
  return (
    <>
      <ScrollView contentContainerStyle={aroundFacts}>
        <OrderTitle title="硬件订单" />
        <OrderFacts
          facts={[
            ['学校名称：', institution?.name ?? ''],
            ['商品金额：', yuan(order?.product_fee || '0.00')],
            ['运费：', yuan(delivery?.delivery_fee || '0.00')],
            ['木架费：', yuan(delivery?.pack_fee || '0.00')],
            ['合计金额：', yuan(order?.order_amount ?? '')],
            ['付款凭证：', order?.pay_proof_url ? '' : undefined],
          ]}
        >
          {order?.pay_proof_url ? <Proof url={order.pay_proof_url} /> : null}
        </OrderFacts>
        <OrderFacts title="商品明细">
          {detail.orderProductDetails?.map((product) => (
            <ProductItem key={product.product_id} item={product} showCount itemStyle={styles.product} />
          ))}
        </OrderFacts>
        <OrderFacts
          facts={[
            ['订单编号：', order?.order_no ?? '', 'canBeCopied'],
            ['订单创建时间：', order?.create_time ?? ''],
            ['订单支付时间：', order?.pay_time || undefined],
            ['订单状态：', orderStatusFilter(order?.order_status || 0) ?? ''],
            ['支付状态：', payStatusFilter(shownStatus(order?.pay_status ?? 0, isArriving)) ?? ''],
            ['平台审核时间：', order?.financial_check_time || undefined],
          ]}
        />
        <OrderFacts
          facts={[
            ['运费付款方式：', freightPaymentFilter(delivery?.delivery_pay_type)],
            ['快递/物流公司：', carrierOf(delivery)],
            ['备注：', order?.remark || undefined],
          ]}
        />
        <OrderFacts
          facts={[
            ['收货人：', delivery?.address_name ?? ''],
            ['联系方式：', delivery?.address_mobile ?? ''],
            ['收货地址：', delivery?.full_address ?? ''],
          ]}
        />
        {detail.orderSendRecordList?.length ? <Shipments shipments={detail.orderSendRecordList} /> : null}
      </ScrollView>
      <OrderBar detail={detail} />
    </>
  );
}

const yuan = (amount: number | string) => `${amount}元`;

const carrierOf = (delivery: HardwareOrder['orderDelivery']) =>
  delivery?.delivery_company ? (delivery.delivery_type === 2 ? '物流' : delivery.delivery_company) : undefined;

const Proof = ({ url }: { url: string }) => (
  <Pressable aria-label="查看付款凭证" onPress={() => ImagePreview.show({ images: [{ url }] })} style={styles.proof}>
    <Picture uri={imageThumbnail(url, 250, 250)} width={px(80)} height={px(80)} radius={px(8)} />
  </Pressable>
);

/** The button for the contract, once the shop has reviewed the payment. */
function OrderBar({ detail: { order, contract } }: { detail: HardwareOrder }) {
  const status = order?.order_status ?? 0;
  if (order && status > 0 && order.pay_status === 1) {
    const isSigned = contract?.status === 1;
    const open = () => {
      if (isSigned) push('ContractStack', { screen: 'ContractDetailScreen', params: { id: contract.id } });
      else
        navigate('TavrelStack', {
          screen: 'SignContract',
          params: { orderId: order.order_id, type: 2, contractType: 2 },
        });
    };
    return (
      <BottomBar>
        <Button key={String(isSigned)} title={isSigned ? '查看合同' : '签署合同'} onPress={open} />
      </BottomBar>
    );
  }
  if (status !== 6) return null;
  return (
    <BottomBar>
      <Text variant="p1" color="gray300" textAlign="center">
        订单已取消
      </Text>
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  product: { padding: 0 },
  proof: { alignSelf: 'flex-start' },
});
