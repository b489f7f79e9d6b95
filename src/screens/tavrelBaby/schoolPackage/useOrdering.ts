import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '#/components/navigation/routes';
import { usePage } from '#/components/navigation/usePage';
import { paymentStatus } from '#/components/payment/paymentStatus';
import { useCloseWhenPaid } from '#/components/payment/useCloseWhenPaid';
import { usePayment } from '#/components/payment/usePayment';
import { toast } from '#/kit';
import { getOrderDetail, type NewSchoolOrder } from '#/screens/tavrelBaby/requests/schoolPackage';
import { refreshNative } from '#/services/host';
import { balancePay } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import type { OrderNumbers } from '#/store/usePaymentStore';
import { payBy } from '#/utils/codeTables';
import { packageWarning } from './packageWarning';

export type PackageSale = {
  /** What is bought, and for how long. */
  contents: object;
  /** `amount`: the total, in fen. `day`: the day on which it is valid. Undefined until the platform has sent the price. */
  price?: { amount: number; day: string };
  order: (terms: NewSchoolOrder) => Promise<OrderNumbers>;
};

export type Ordering = ReturnType<typeof useOrdering>;

/**
 * Orders the chosen package and has it paid. Then it opens the contract, except for a transfer, which is reviewed first, and
 * for an upgrade, which changes the existing contract. Call it in the page: the form may have unmounted when the host reports
 * the payment. `upgraded`: the order to upgrade.
 */
export function useOrdering(upgraded: Id | undefined, isFree: boolean) {
  const navigation = useNavigation<Navigation<'TavrelStack'>>();
  const page = usePage();
  const finishing = useCloseWhenPaid('支付成功', { closeAfter: 1000 });
  const payment = usePayment({
    kind: 'schoolPackage',
    statusOf,
    payFromWallet: ({ orderId }) => balancePay({ orderId }),
    onPaid({ orderId }) {
      notifyHost();
      if (upgraded !== undefined) return void finishing.run();
      toast.middle('支付成功');
      page.close(() => navigation.replace('SignContract', { orderId, isFree, type: 2, contractType: 1 }));
    },
    onUnpaid: () => toast.middle('支付失败'),
    transfer: { success: '提交成功', next: notifyHost, closes: true, closeAfter: 1000 },
  });

  return {
    isFree,
    isBusy: payment.isBusy || finishing.isBusy,
    /** `proofs`: the URLs of the pictures in the form, sent with every payment method. */
    pay({ contents, price, order }: PackageSale, payMethod: number, proofs: string) {
      if (!price) return;
      const terms: NewSchoolOrder = {
        orderAmount: price.amount,
        payMode: payMethod === payBy.transfer ? 1 : 0,
        payMethod,
        payStatus: 0,
        payProofUrl: proofs,
        source: 1,
        remark: '',
        payTime: 0,
      };
      const purchase = {
        contents: { ...contents, day: price.day },
        price: price.amount,
        payMethod,
        getWarning: packageWarning(upgraded),
      };
      void payment.pay(purchase, () => order(terms));
    },
  };
}

const notifyHost = () => void refreshNative('tavrelBabyOpen');

const statusOf = async (orderId: Id) => paymentStatus((await getOrderDetail({ orderId })).order?.payStatus);
