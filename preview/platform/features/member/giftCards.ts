import { type Account, userIdOf } from '../../core/account.ts';
import type { Moment } from '../../core/calendar.ts';
import { counter } from '../../core/counter.ts';
import { id, number, optional, read } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { parentRoute } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { familyOf } from '../../school/family.ts';
import { findParent } from '../../school/school.ts';
import { schoolTimeAgo } from '../../school/schoolTime.ts';
import { endDate, extend, isMember, membershipOf, ownMembership } from './membership.ts';

type GiftCard = {
  cardId: number;
  /** The parent who owns it and can give it away. */
  accId: number;
  /** 1: given away; 2: the receiver has begun the membership. */
  status: 0 | 1 | 2;
  days: number;
  toAccId: number;
  toInstId: number;
  toUserId: number;
  createTime: string;
  collectTime: string;
  giftTime: string;
  /** The last moment at which the membership can be begun. */
  endTime: string;
};

const cardData = perWorld((world): { nextId: () => number; cards: GiftCard[] } => {
  const time = schoolTimeAgo(world, 0);
  const card = { ...newCard(time, 1, GRANDMOTHER), ...givenTo(time, FATHER) };
  return { nextId: counter(2), cards: world.scene === 'empty' ? [] : [card] };
});

const GRANDMOTHER = 514;
const FATHER = 513;

function newCard(time: Moment, cardId: number, accId: number): GiftCard {
  const createTime = timeText(time);
  const times = { createTime, collectTime: createTime, giftTime: '', endTime: timeText(time.add(30, 'day')) };
  return { cardId, accId, status: 0, days: 7, toAccId: 0, toInstId: 0, toUserId: 0, ...times };
}

const givenTo = (time: Moment, toUserId: number) =>
  ({ status: 1, toAccId: toUserId, toUserId, giftTime: timeText(time) }) as const;

export const giftCardRoutes = [
  parentRoute('get', '/app/v1/vip/gift-cards', ({ world, user, query }) => {
    const { nextId, cards } = cardData(world);
    const membership = ownMembership(world, user);
    const accId = userIdOf(user);
    const own = () => cards.filter((card) => card.accId === accId);
    const isCollecting = read(query, { collect: optional(number('领取'), 0) }).collect === 1;
    if (isCollecting && isMember(world, membership) && own().length === 0)
      cards.push(newCard(world.now(), nextId(), accId));
    const { level: vipLevel } = membership;
    return { isVip: isMember(world, membership), vipLevel, serviceEndDate: endDate(membership), cards: own() };
  }),

  parentRoute('get', '/app/v1/vip/family-members', ({ world, user }) => {
    const others = familyOf(world, user).filter(({ parentId }) => parentId !== userIdOf(user));
    return {
      list: others.map(({ parentId }) => {
        const { id, name, avatar } = findParent(world, parentId);
        return { id, name, avatar, isVip: isMember(world, membershipOf(world, id)) };
      }),
    };
  }),

  parentRoute('post', '/app/v1/vip/gift-cards/give', ({ world, user, body }) => {
    const { toUserId, cardId } = read(body, { toUserId: id('亲友'), cardId: id('会员卡') });
    const card = cardData(world).cards.find((one) => one.cardId === cardId && one.accId === userIdOf(user));
    if (!card) return refuse(404, '没有这张会员卡');
    if (card.status) refuse(400, '这张会员卡已经送出');
    if (!familyOf(world, user).some(({ parentId }) => parentId === toUserId)) refuse(400, '只能赠送给亲友团成员');
    Object.assign(card, givenTo(world.now(), toUserId), { toInstId: Number(user.userInfo.instId) });
  }),

  /** The card that a parent has received, with its giver. */
  parentRoute('get', '/app/v1/vip/gift-cards/:id', ({ world, user, params }) => {
    const card = receivedCard(world, user, params.id);
    const { name, mobile, avatar } = findParent(world, card.accId);
    return { ...card, userId: card.accId, user: { name, mobile, avatar } };
  }),

  /** Begins the membership of a received card. */
  parentRoute('post', '/app/v1/vip/gift-cards/collect', ({ world, user, body }) => {
    const card = receivedCard(world, user, read(body, { cardId: id('会员卡') }).cardId);
    if (card.status === 2) refuse(400, '您已领取过这张会员卡');
    if (card.endTime < timeText(world.now())) refuse(400, '这张会员卡已过期');
    const membership = ownMembership(world, user);
    if (isMember(world, membership)) refuse(400, '您已是栖果会员，不能领取会员周卡');
    extend(world, membership, card.days, 'day', 1);
    Object.assign(card, { status: 2, collectTime: timeText(world.now()) });
  }),
];

const receivedCard = (world: World, user: Account, cardId: number | string) =>
  cardData(world).cards.find((one) => one.cardId === Number(cardId) && one.toUserId === userIdOf(user)) ??
  refuse(404, '没有找到送给您的会员卡');

const timeText = (time: Moment) => time.format('YYYY-MM-DD HH:mm:ss');
