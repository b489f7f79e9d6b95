import { useNavigation } from '@react-navigation/native';
import type { UploadedFile } from '#/components/media/upload/uploadFile';
import type { Navigation } from '#/components/navigation/routes';
import { leaveFreely } from '#/components/navigation/useUnsavedChanges';
import { useParentPayment } from '#/components/payment/useParentPayment';
import { useAction } from '#/components/requests/useAction';
import { toast, useRootView, whenCurrent } from '#/kit';
import { type ProxyOrder, proxyOpenVideoService } from '#/screens/tavrelBaby/requests/proxyOpen';
import { onBackPressed } from '#/services/host';
import { payBy } from '#/utils/codeTables';

/** Stands for a transfer whose answer was lost, also where the page is opened anew. */
const transfer = {};

/**
 * Orders the service for parents, after a last `check`, and has it paid. Then the choosing page has done its work, too.
 */
export function useProxyOrder(check?: () => Promise<void>) {
  const navigation = useNavigation<Navigation<'TavrelStack'>>();
  const root = useRootView();
  const leaving = {
    closes() {
      if (navigation.getState().index > 1) navigation.pop(2);
      else whenCurrent(root, () => leaveFreely(root, onBackPressed)); // the host closes what is in front
    },
    closeAfter: 1000, // the words go with the root view
  };
  /** All has been done: it says so, and leaves. */
  const finishing = useAction(async () => {}, { success: '开通成功', ...leaving });
  const payment = useParentPayment({
    onPaid: () => void finishing.run(),
    onUnpaid: () => toast.middle('支付失败'),
  });
  const create = async (data: ProxyOrder) => {
    await check?.();
    return proxyOpenVideoService(data);
  };
  const transferring = useAction(create, {
    creates: transfer,
    success: '提交成功，审核通过后开通',
    ...leaving,
  });

  return {
    isBusy: payment.isBusy || transferring.isBusy || finishing.isBusy,
    /** `price`: for all, in fen. `proofs` are the pictures of a transfer. */
    order(data: ProxyOrder, price: number, proofs: readonly UploadedFile[]) {
      if (data.payMethod === payBy.transfer) {
        const payProofUrl = JSON.stringify(proofs.map(({ url }) => url));
        return void transferring.run({ ...data, payMode: 1, payProofUrl });
      }
      const { payMethod, ...contents } = data;
      void payment.pay({ contents, price, payMethod }, () => create(data));
    },
  };
}
