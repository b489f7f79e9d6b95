import { commonImages } from '#/assets/images/common';
import { payBy, payMethodFilter } from '#/utils/codeTables';

const methods = [
  { payMethod: payBy.weChat, title: '微信支付', icon: () => commonImages.wechatIcon },
  { payMethod: payBy.alipay, title: '支付宝支付', icon: () => commonImages.aliPayIcon },
  { payMethod: payBy.wallet, title: '余额支付', icon: () => commonImages.incomeIcon },
  { payMethod: payBy.transfer, title: '线下转账', icon: () => commonImages.transferIcon },
];

/** Where families buy: they pay at once. */
const ofFamilies = ['ParentIndexScreen', 'RenewScreen', 'ParentsIndexScreen', 'MemberCenter'];

/** Where a school orders cameras and devices for itself: these screens call the methods as its orders do. */
const ofSchools = ['IndexScreen', 'OrderSubmitScreen'];

/** How a screen can be paid on. `hasWallet`: the user may spend the school's money. */
export const payMethodsOn = (screen: string, hasWallet: boolean) =>
  methods
    .filter(({ payMethod }) => {
      if (payMethod === payBy.wallet) return hasWallet && screen !== 'TopUpScreen';
      return payMethod !== payBy.transfer || !ofFamilies.includes(screen);
    })
    .map((method) => (ofSchools.includes(screen) ? { ...method, title: payMethodFilter(method.payMethod) } : method));

/** What a screen asks for where an offline transfer is chosen. */
export const proofRequestOn = (screen: string) =>
  `请上传微信/支付宝/银行转账的凭据${ofSchools.includes(screen) ? '(必填)' : '最多5张(必传)'}`;
