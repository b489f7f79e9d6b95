import { Analytics } from '#/services/analytics/Analytics';
import { share } from '#/services/host';
import { webUrl } from '#/services/serviceAddresses';
import { brandLogo } from '#/utils/build';

/** Shares an invitation to bind a card. It doesn't depend on the child. */
export function inviteToBind() {
  Analytics.track('invite_bindcard_click');
  share({
    type: 0,
    title: '邀请你绑定考勤卡',
    description: '绑卡实时接收考勤通知，准备掌握孩子的上学情况～',
    thumbImage: brandLogo,
    url: webUrl`/cardBindingGuide`,
  });
}
