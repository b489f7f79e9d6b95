import { useRef, useState } from 'react';
import { reportPurchase } from '#/components/offers/reportPurchase';
import { shownStatus } from '#/components/payment/paymentStatus';
import { useParentPayment } from '#/components/payment/useParentPayment';
import { useAction } from '#/components/requests/useAction';
import { confirm, toast } from '#/kit';
import { cancelOrder, type ParentOrderRow } from '#/screens/tavrelBaby/requests/parentOrders';
import { isStaff, userStore } from '#/store/userStore';
import { payBy } from '#/utils/codeTables';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { OrderCancelReasonModal } from './OrderCancelReasonModal';
import { orderWarning } from './orderWarning';
import { hasMembership, isJoint, isMembership, numberOf } from './parentOrder';

export type OpenOrder = Omit<ParentOrderRow, 'status'>;

export type OrderActions = ReturnType<typeof useOpenOrders>['actions'];

/** Pays or cancels unpaid orders. The page has to render `reasonSheet`. */
export function useOpenOrders() {
  const user = userStore();
  const [orderToCancel, setOrderToCancel] = useState<OpenOrder>();
  const [isReasonAsked, setIsReasonAsked] = useState(false);

  /** The orders that the user tried to pay, by id: the one that turns out to be paid may not be the last one. */
  const triedOrders = useRef(new Map<string, OpenOrder>());
  const { pay, isArriving } = useParentPayment({
    onPaid(order) {
      toast.middle('支付成功');
      const bought = triedOrders.current.get(String(order.orderId));
      if (isStaff(user) || !bought) return;
      reportPurchase(order, { hasVideo: !isMembership(bought), hasMembership: hasMembership(bought) });
    },
  });
  const cancelling = useAction(({ orderId }: OpenOrder) => cancelOrder({ order_id: orderId }), {
    confirms: { title: '提示', content: '确定取消订单吗?', cancelText: '再想想' },
    success: '取消成功',
  });

  const actions = {
    async pay(order: OpenOrder) {
      const { orderId, payAmount: price, payMethod } = order;
      // Paying from the wallet has no further step in which the user could still cancel.
      const content = `确定从园所钱包支付${convertPriceFromCentToYuan(price)}元吗?`;
      if (payMethod === payBy.wallet && !(await confirm({ title: '提示', content }))) return;
      triedOrders.current.set(String(orderId), order);
      void pay(
        { contents: {}, price, payMethod, getWarning: orderWarning(orderId, user) },
        { orderId, orderNo: numberOf(order) },
      );
    },
    /** For a joint order, the user is asked for a reason. */
    cancel(order: OpenOrder) {
      if (!isJoint(order)) return void cancelling.run(order);
      setOrderToCancel(order);
      setIsReasonAsked(true);
    },
    statusNow: (orderId: OpenOrder['orderId'], status: number) => shownStatus(status, isArriving(orderId)),
  };
  return {
    actions,
    reasonSheet: (
      <OrderCancelReasonModal
        visible={isReasonAsked}
        orderId={orderToCancel?.orderId}
        unionOrderNo={orderToCancel?.unionOrderNo}
        onClose={() => setIsReasonAsked(false)}
      />
    ),
  };
}
