import { replaceAll } from '#/components/navigation/navigate';
import { usePage } from '#/components/navigation/usePage';
import { paymentStatus } from '#/components/payment/paymentStatus';
import { type GetWarning, usePayment } from '#/components/payment/usePayment';
import { toast } from '#/kit';
import type { AddressRecord } from '#/screens/common/requests';
import {
  balancePay,
  type ChangedPrice,
  createOrder,
  getOrderDetail,
  type HardwareOrderBody,
} from '#/screens/hardware/requests/orders';
import { fail, RequestError } from '#/services/requestClient';
import type { Id } from '#/services/serviceAddresses';
import { hardwareStorage } from '#/store';
import type { OrderNumbers } from '#/store/usePaymentStore';
import { convertPriceFromCentToFen } from '#/utils/money';

/** What the user has agreed to: `amount` is in yuan; `getChange` returns a message if the order has changed since. */
type Agreement = {
  address?: AddressRecord;
  amount: number | string;
  getChange: () => Promise<string | undefined>;
  getWarning: GetWarning;
};

/** Orders devices and lets the user pay for them. Then the order's page replaces the shop. */
export function useDeviceOrder(
  ordered: HardwareOrderBody['products'],
  onPricesChanged: (changed: ChangedPrice[]) => void,
) {
  const page = usePage();
  const { removeCartProduct } = hardwareStorage();
  const showOrder = ({ orderId }: OrderNumbers) => {
    removeCartProduct(ordered.map(({ product_id, quantity }) => ({ id: product_id, quantity })));
    replaceAll('HardwareStack', 'TavrelStack', { screen: 'OrderDetailScreen', params: { orderId, serviceType: 3 } });
  };

  /** Creates the order. Returns false if something that the user has agreed to has changed meanwhile. */
  const create = async (body: HardwareOrderBody, getChange: Agreement['getChange']): Promise<OrderNumbers | false> => {
    const change = await getChange();
    if (change) {
      // Not thrown as a refusal: the user would no longer be asked about an earlier transfer whose response was lost.
      toast.middle(change);
      return false;
    }
    const { order, priceChangedProducts } = await createOrder(body);
    if (order?.order_id) return { orderId: order.order_id, orderNo: order.order_no };
    if (!priceChangedProducts) return fail(new RequestError('订单创建失败'));
    onPricesChanged(priceChangedProducts);
    return false;
  };
  const payment = usePayment({
    kind: 'devices',
    busy: '提交中...',
    statusOf,
    payFromWallet: ({ orderId }) => balancePay({ order_id: orderId }),
    onPaid(order) {
      toast.middle('提交成功！');
      page.close(() => showOrder(order));
    },
    onUnpaid: () => toast.middle('支付失败'),
    transfer: { success: '提交成功！', closes: showOrder },
  });
  return {
    isBusy: payment.isBusy,
    order(body: HardwareOrderBody, { address, amount, getChange, getWarning }: Agreement) {
      const { pay_method: payMethod, pay_mode, pay_proof_url, ...contents } = body;
      // An order keeps a copy of the address. So the address is part of the contents: if it was corrected, a new order is made.
      const price = convertPriceFromCentToFen(amount);
      const purchase = { contents: { ...contents, address }, price, payMethod, getWarning };
      void payment.pay(purchase, () => create(body, getChange));
    },
  };
}

async function statusOf(order_id: Id) {
  const { order } = await getOrderDetail({ order_id });
  return paymentStatus(order?.pay_status);
}
