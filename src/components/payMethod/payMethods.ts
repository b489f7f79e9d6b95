import { commonImages } from '#/assets/images/common';
import { payBy, payMethodFilter } from '#/utils/codeTables';

const methods = [
  { payMethod: payBy.weChat, title: '微信支付', icon: () => commonImages.wechatIcon },
  { payMethod: payBy.alipay, title: '支付宝支付', icon: () => commonImages.aliPayIcon },
  { payMethod: payBy.wallet, title: '余额支付', icon: () => commonImages.incomeIcon },
  { payMethod: payBy.transfer, title: '线下转账', icon: () => commonImages.transferIcon },
];

export type Offer = {
  /**
   * The values of `payBy` that the user can choose; all of them by default. If a transfer is among them, the page needs a
   * `useTransferProof`, and the `transfer` option of its payment.
   */
  offered?: readonly number[];
  /** For cameras or devices that a school orders for itself: the methods have the names that its orders show. */
  isSchoolOrder?: boolean;
};

/** How something can be paid. `hasWallet`: the user may spend the school's money. */
export const payMethodsFor = ({ offered, isSchoolOrder }: Offer, hasWallet: boolean) =>
  methods
    .filter(({ payMethod }) => offered?.includes(payMethod) ?? true)
    .filter(({ payMethod }) => hasWallet || payMethod !== payBy.wallet)
    .map((method) => (isSchoolOrder ? { ...method, title: payMethodFilter(method.payMethod) } : method));
