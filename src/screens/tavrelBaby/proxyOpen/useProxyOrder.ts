import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '#/components/navigation/routes';
import { leaveWithoutAsking } from '#/components/navigation/useUnsavedChanges';
import { useCloseWhenPaid } from '#/components/payment/useCloseWhenPaid';
import { useParentPayment } from '#/components/payment/useParentPayment';
import type { GetWarning } from '#/components/payment/usePayment';
import { toast, useRootView, whenCurrent } from '#/kit';
import { type ProxyOrder, proxyOpenVideoService } from '#/screens/tavrelBaby/requests/proxyOpen';
import { onBackPressed } from '#/services/host';

/** Orders the service and has it paid. Then it closes this page, and the one where the people were chosen. */
export function useProxyOrder(getWarning: GetWarning) {
  const navigation = useNavigation<Navigation<'TavrelStack'>>();
  const root = useRootView();
  const leaving = {
    closes() {
      if (navigation.getState().index > 1) navigation.pop(2);
      else whenCurrent(root, () => leaveWithoutAsking(root, onBackPressed)); // the host closes the root view in front
    },
    closeAfter: 1000, // a page of the host may come next, which shows no message
  };
  const finishing = useCloseWhenPaid('开通成功', leaving);
  const payment = useParentPayment({
    onPaid: () => void finishing.run(),
    onUnpaid: () => toast.middle('支付失败'),
    transfer: { success: '提交成功，审核通过后开通', ...leaving },
  });
  return {
    isBusy: payment.isBusy || finishing.isBusy,
    /** `price`: for all, in fen. */
    order(data: ProxyOrder, price: number) {
      const { payMethod, payMode, payProofUrl, ...contents } = data;
      void payment.pay({ contents, price, payMethod, getWarning }, () => proxyOpenVideoService(data));
    },
  };
}
