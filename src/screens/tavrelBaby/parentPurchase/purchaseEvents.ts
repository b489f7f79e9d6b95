import { Analytics } from '#/services/analytics/Analytics';
import type { ParentVideoPackage } from '#/services/requests/videoService';
import { payBy } from '#/utils/codeTables';

/** By `vipLevel`. */
const userTypes = ['非会员', '免费会员', '普通会员（付费）', '年卡会员（付费）'];

type Visit = { pageName: string; vipLevel?: number };
type Choice = { payMethod?: number; chosen?: ParentVideoPackage };

/** Tracks one step of buying the video service, with what the user has chosen. */
export function trackPurchase(event: string, { pageName, vipLevel }: Visit, { payMethod, chosen }: Choice) {
  Analytics.track(event, {
    ...(payMethod !== undefined && { payMethod: payMethod === payBy.weChat ? '微信' : '支付宝' }),
    ...(chosen && { vip_package_type: (chosen.isJoint === 1 ? '联合套餐' : '宝贝在线套餐') + chosen.name }),
    openvip_pagename: pageName,
    vip_user_type: userTypes[vipLevel ?? -1],
  });
}
