import type { ByReaction, NoticeStatGroup } from '#/screens/notice/requests/statistics';
import type { Id } from '#/services/serviceAddresses';

const reactions = [
  { key: '1', field: 'unread', name: '未读' },
  { key: '2', field: 'read', name: '已读' },
  { key: '3', field: 'unsign', name: '未签字' },
  { key: '4', field: 'sign', name: '已签字' },
] as const;

/** The tabs for recipients who have read or not and, if the notice asks for it, signed or not. */
export const tabsOf = <Part extends { num: number }>(answer: Partial<ByReaction<Part>> | undefined, isSign: boolean) =>
  reactions
    .slice(0, isSign ? 4 : 2)
    .map(({ key, field, name }) => ({ key, title: `${name}(${answer?.[field]?.num ?? 0})`, part: answer?.[field] }));

/** The rows of one tab: the staff, then each class. `type` and `classId` are the params to load the people of a row. */
export const groupsOf = (group?: Partial<NoticeStatGroup> | null): StatGroup[] => [
  ...(group?.staff ? [{ type: '1' as const, classId: '0', name: '教师', num: group.staff.num ?? 0 }] : []),
  ...(group?.class ?? []).map(
    ({ classId, className: name, num }): StatGroup => ({ type: '2', classId, name, num: num ?? 0 }),
  ),
];

export type StatGroup = { type: '1' | '2'; classId: Id; name: string; num: number };
