import { commonImages } from '#/assets/images/common';

const methods = [
  { payMethod: 1, title: '微信支付', icon: () => commonImages.wechatIcon },
  { payMethod: 2, title: '支付宝支付', icon: () => commonImages.aliPayIcon },
  { payMethod: 4, title: '余额支付', icon: () => commonImages.incomeIcon },
  { payMethod: 3, title: '线下转账', icon: () => commonImages.transferIcon },
];

/** Where families buy: they pay at once. */
const ofFamilies = ['ParentIndexScreen', 'RenewScreen', 'ParentsIndexScreen', 'MemberCenter'];

/** How a screen can be paid on. `hasWallet`: the user may spend the school's money. */
export const payMethodsOn = (screen: string, hasWallet: boolean) =>
  methods.filter(({ payMethod }) => {
    if (payMethod === 4) return hasWallet && screen !== 'TopUpScreen';
    return payMethod !== 3 || !ofFamilies.includes(screen);
  });
