import { nonEmpty, question } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';

// Requests about memberships that several features send.

/** `openEndDate`: Unix seconds; 0 or missing without a membership. */
export const getVipStatus = question(
  (params: { parentId: Id; studentId: Id; serviceType: 2 }) => ({
    url: eduUrl`/v1/base/order/parent`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  (status: { isOpen: boolean; openEndDate: number }) => status,
);

export type VipMemberInfo = {
  /** 0 none, 1 free, 2 paid, 3 paid by the year. */
  vipLevel: number;
  /** "YYYY-MM-DD"; "" if never bought. The same for the next field. */
  serviceEndDate: string;
  babyOnlineSvcEndDate: string;
  isAutoRenewal: number;
  /** The picture that the app shows at its start: the member's own, or "" for none, and the default. */
  startUpImg: string;
  defaultStartUpImg: string;
  couponCnt: number;
  /** Red flowers. */
  score: number;
  benefitsCnt: number;
  /** Photos in which the child was recognised, for export. */
  matchImageCnt: number;
  isFrsUploaded: boolean;
};

export const getVipMember = question(() => ({ url: eduUrl`/app/v1/vip/info`, method: 'get' }), nonEmpty<VipMemberInfo>);
