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

/** The id of the member centre's payment sheet. */
export const PAYMENT_SHEET = 'paymentSheet';
