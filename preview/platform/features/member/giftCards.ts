import { userIdOf } from '../../core/account.ts';
import type { Moment } from '../../core/calendar.ts';
import { counter } from '../../core/counter.ts';
import { id, number, optional, read } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { parentRoute } from '../../core/router.ts';
import { perWorld } from '../../core/world.ts';
import { familyOf } from '../../school/family.ts';
import { findParent } from '../../school/school.ts';
import { endDate, extend, isMember, membershipOf, ownMembership } from './membership.ts';

type GiftCard = {
  cardId: number;
  /** Whose card it is. */
  accId: number;
  /** 1: given away. */
  status: number;
  days: number;
  toAccId: number;
  toInstId: number;
  toUserId: number;
  createTime: string;
  collectTime: string;
  giftTime: string;
  endTime: string;
};

const box = perWorld((): { nextId: () => number; cards: GiftCard[] } => ({ nextId: counter(1), cards: [] }));

export const giftCardRoutes = [
  parentRoute('get', '/app/v1/vip/gift-cards', ({ world, user, query }) => {
    const { nextId, cards } = box(world);
    const membership = ownMembership(world, user);
    const accId = userIdOf(user);
    const own = () => cards.filter((card) => card.accId === accId);
    const collects = read(query, { collect: optional(number('领取'), 0) }).collect === 1;
    if (collects && isMember(world, membership) && own().length === 0) {
      const given = { status: 0, toAccId: 0, toInstId: 0, toUserId: 0, giftTime: '' };
      const now = timeText(world.now());
      const times = { createTime: now, collectTime: now, endTime: timeText(world.now().add(30, 'day')) };
      cards.push({ cardId: nextId(), accId, days: 7, ...given, ...times });
    }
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
    const card = box(world).cards.find((one) => one.cardId === cardId && one.accId === userIdOf(user));
    if (!card) return refuse(404, '没有这张会员卡');
    if (card.status) refuse(400, '这张会员卡已经送出');
    if (!familyOf(world, user).some(({ parentId }) => parentId === toUserId)) refuse(400, '只能赠送给亲友团成员');
    extend(world, membershipOf(world, toUserId), card.days, 'day', 1);
    const toInstId = Number(user.userInfo.instId);
    Object.assign(card, { status: 1, toAccId: toUserId, toUserId, toInstId, giftTime: timeText(world.now()) });
  }),
];

const timeText = (time: Moment) => time.format('YYYY-MM-DD HH:mm:ss');
