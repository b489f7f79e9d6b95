import { listOf, nonEmpty, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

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

export const getMemberCards = question(() => giftCards(0), nonEmpty<MemberCards>);

/** Claims the card that is due to the user: a change, though it is a GET. */
export const claimMemberCard = () => requestClient(giftCards(1));

/** A card that somebody has given to the user. */
export const getCardsInfo = question(
  (cardId: Id) => ({ url: eduUrl`/app/v1/vip/gift-cards/${cardId}`, method: 'get' }),
  nonEmpty<VipGiftCard & { user: { name: string; mobile: string; avatar: string } }>,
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
