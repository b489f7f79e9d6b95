import { commonImages } from '#/assets/images/common';
import { payBy } from '#/utils/codeTables';

const methods = [
  { payMethod: payBy.weChat, title: '微信支付', icon: () => commonImages.wechatIcon },
  { payMethod: payBy.alipay, title: '支付宝支付', icon: () => commonImages.aliPayIcon },
  { payMethod: payBy.wallet, title: '余额支付', icon: () => commonImages.incomeIcon },
  { payMethod: payBy.transfer, title: '线下转账', icon: () => commonImages.transferIcon },
];

/** Where families buy: they pay at once. */
const ofFamilies = ['ParentIndexScreen', 'RenewScreen', 'ParentsIndexScreen', 'MemberCenter'];

/** How a screen can be paid on. `hasWallet`: the user may spend the school's money. */
export const payMethodsOn = (screen: string, hasWallet: boolean) =>
  methods.filter(({ payMethod }) => {
    if (payMethod === payBy.wallet) return hasWallet && screen !== 'TopUpScreen';
    return payMethod !== payBy.transfer || !ofFamilies.includes(screen);
  });
