import { renewalTip } from '#/components/offers/videoSale';
import type { ParentVideoPackage } from '#/services/requests/videoService';

type Tips = Record<string, string>;

/** What the user should know before buying a package. `tips`: the texts for joint members, by the package's months. */
export function packageTip(one: ParentVideoPackage, isMember: boolean, tips: Tips = {}) {
  if (one.isJoint !== 1) return `单独购买宝贝在线看视频服务${one.name},到期后不会自动续费`;
  return isMember ? tips[one.duration] : renewalTip(one);
}
