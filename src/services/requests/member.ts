import { filled, listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import { settings } from '#/settings';

// Money is in fen.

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
  /** "YYYY-MM-DD", "" when never bought; so is the next. */
  serviceEndDate: string;
  babyOnlineSvcEndDate: string;
  isAutoRenewal: number;
  /** The picture that the app starts with: the member's own, "" for none, and the default. */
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

export const getVipMember = question(() => ({ url: eduUrl`/app/v1/vip/info`, method: 'get' }), filled<VipMemberInfo>);

export type VipBenefit = {
  title: string;
  content: string;
  logo: string;
  short_title: string;
  swiper_img: string;
  is_collapsed: number;
};

export const getBenefits = question(
  (params: { byLevel: number } = { byLevel: 0 }) => ({ url: eduUrl`/app/v1/vip/benefits`, method: 'get', params }),
  listOf<VipBenefit>,
);

export type VipPackage = {
  packageId: Id;
  name: string;
  price: number;
  renewalPrice: number;
  /** Months. */
  duration: number;
  isAutoRenew: number;
};

export const getPackage = question(
  () => ({ url: eduUrl`/v1/base/order/vip/packages`, method: 'get', isForAnyChild: true }),
  ({ list }: { list: VipPackage[] }) => list,
);

export type VipCoupon = {
  couponId: Id;
  /** The `packageId` that it discounts. */
  configId: Id;
  discountAmount: number;
  /** 1 new customer, 2 returning customer. */
  type: number;
  endTime: string;
  packageTitle: string;
};

/** The user's coupons; those that are due are given first. */
export const postVipIssue = question(
  (data: object = {}) => ({ url: eduUrl`/v1/base/coupons/vip/issue`, method: 'post', data, isForAnyChild: true }),
  listOf<VipCoupon>,
);

/** `payMethod`: one of `payBy`. The host then takes the payment of `orderNo`. */
export const createOrder = (data: { packageId: Id; payMethod: number; utm_source: string }) =>
  requestClient<{ orderId: Id; orderNo: string }>({
    url: eduUrl`/v1/base/order/vip/create`,
    method: 'post',
    data,
    isForAnyChild: true,
  });

export type VipGiftCard = {
  cardId: Id;
  accId: Id;
  /** 1 or more: given away. */
  status: number;
  days: number;
  toAccId: Id;
  toInstId: Id;
  toUserId: Id;
  /** "YYYY-MM-DD HH:mm:ss", as are the other times. */
  endTime: string;
  giftTime: string;
  collectTime: string;
  createTime: string;
};

export type MemberCards = { isVip: boolean; serviceEndDate: string; vipLevel: number; cards: VipGiftCard[] };

const giftCards = (collect: 0 | 1) => ({ url: eduUrl`/app/v1/vip/gift-cards`, method: 'get', params: { collect } });

export const getMemberCards = question(() => giftCards(0), filled<MemberCards>);

/** Claims the card that is due to the user: a change, though it is a GET. */
export const claimMemberCard = () => requestClient(giftCards(1));

/** A card that somebody has given to the user. */
export const getCardsInfo = question(
  (cardId: Id) => ({ url: eduUrl`/app/v1/vip/gift-cards/${cardId}`, method: 'get' }),
  filled<VipGiftCard & { user: { name: string; mobile: string; avatar: string } }>,
);

/** Begins the membership that the card grants. */
export const postCardsInfo = (data: { cardId: Id }) =>
  requestClient({ url: eduUrl`/app/v1/vip/gift-cards/collect`, method: 'post', data });

export type VipFamilyMember = { id: Id; name: string; avatar: string; isVip: boolean };

export const getFamilyMembers = question(
  (params: object = {}) => ({ url: eduUrl`/app/v1/vip/family-members`, method: 'get', params }),
  listOf<VipFamilyMember>,
);

export const giftFamilyMembers = (data: { toUserId: Id; cardId: Id }) =>
  requestClient({ url: eduUrl`/app/v1/vip/gift-cards/give`, method: 'post', data });

/** "" goes back to the default picture. */
export const setStartUpImg = (data: { url: string }) =>
  requestClient({ url: eduUrl`/app/v1/vip/vip_benefit/start_up_img`, method: 'put', data });

/** `status`: 1 waiting, 2 exporting, 3 finished, 4 failed. */
export type PhotoExportRecord = { recordId: Id; status: number; createTime: string; fileUrl: string };

export const getExportRecords = question(
  () => ({
    url: eduUrl`/app/v1/vip/vip_benefit/photo-export-records`,
    method: 'get',
  }),
  listOf<PhotoExportRecord>,
);

/** Any `status` but "success" is a refusal. */
export const exportPhotos = () =>
  requestClient<{ status: string }>({ url: eduUrl`/app/v1/vip/vip_benefit/photo-export-records`, method: 'post' });

export const cancelAutoRenewal = () => requestClient({ url: eduUrl`/app/v1/vip/auto-renewal/unsign`, method: 'post' });

/** The free gifts that come with a package: the one whose name `packName` contains. Prices are texts to show. */
export type MemberActivityConfig = {
  activityLabel: string;
  activity: { packName: string; name: string; discountPrice: Id; price: Id }[];
};

export const getMemberConfig = question(
  () => ({
    url: `${settings.mediaUrl}/production/app/json/memberConter.json`,
    method: 'get',
    isForAnyChild: true,
  }),
  ({ activityLabel, activity }: MemberActivityConfig) => ({ activityLabel, activity: listOf({ list: activity }) }),
);
