import { push } from '#/components/navigation/navigate';
import { sheets } from '#/kit';
import { webUrl } from '#/services/serviceAddresses';

/** Pages of the brand's mobile site that say what a membership is. */
const pages = {
  member: () => ({ title: '会员服务协议', link: webUrl`/content/member-terms-of-service` }),
  renewal: () => ({ title: '续费服务协议', link: webUrl`/content/renewalServiceAgreementOmbri` }),
  gifts: () => ({ title: '活动说明', link: webUrl`/content/activityDescription` }),
};

export function openMemberPage(name: keyof typeof pages) {
  sheets.hide(PAYMENT_SHEET);
  push('CommonStack', { screen: 'WebViewScreen', params: { ...pages[name](), isForAnyChild: true } });
}

/** The sheet of the member centre in which one can pay. */
export const PAYMENT_SHEET = 'paymentSheet';
