import type { Account } from '../../core/account.ts';
import { moment } from '../../core/calendar.ts';
import { perWorld, type World } from '../../core/world.ts';
import { findParent } from '../../school/school.ts';
import { schoolTimeAgo } from '../../school/schoolTime.ts';

/** A parent's membership and the data that belongs to it. */
type Membership = {
  /** Unix seconds; 0: never a member. */
  endTime: number;
  /** 0 none, 1 a free one, 2 a paid one. */
  level: 0 | 1 | 2;
  isAutoRenewal: 0 | 1;
  startUpImg: string;
  /** When photos were exported, newest first. */
  exports: number[];
};

const memberships = perWorld(() => new Map<number, Membership>());

export function membershipOf(world: World, parentId: number): Membership {
  const membership = memberships(world).get(parentId) ?? firstMembership(world, findParent(world, parentId).account);
  memberships(world).set(parentId, membership);
  return membership;
}

export const ownMembership = (world: World, { userInfo }: Account) => membershipOf(world, Number(userInfo.parentId));

/** The membership of a parent when the world begins: `parent` and `joint` are members already. */
function firstMembership(world: World, account = ''): Membership {
  const days = { parent: 200, joint: 20 }[account];
  return {
    endTime: days ? world.now().add(days, 'day').endOf('day').unix() : 0,
    level: days ? 2 : 0,
    isAutoRenewal: account === 'parent' ? 1 : 0,
    startUpImg: '',
    exports: days ? [schoolTimeAgo(world, 10).unix()] : [],
  };
}

export const isMember = (world: World, { endTime }: Membership) => endTime > world.now().unix();

/** Extends a current membership, or begins one today. */
export function extend(world: World, membership: Membership, length: number, unit: 'day' | 'month', level: 1 | 2) {
  const isRunning = isMember(world, membership);
  const from = isRunning ? moment(membership.endTime) : world.now().endOf('day');
  membership.endTime = from.add(length, unit).unix();
  if (!isRunning || level === 2) membership.level = level;
}

export const endDate = ({ endTime }: Membership) => (endTime ? moment(endTime).format('YYYY-MM-DD') : '');
