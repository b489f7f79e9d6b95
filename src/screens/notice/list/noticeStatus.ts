import type { NoticeItem } from '#/screens/notice/requests/notices';

/** The lists in which a notice can appear. */
export const noticeLists = { own: 1, school: 2, review: 3, search: 5 } as const;
export type NoticeListType = (typeof noticeLists)[keyof typeof noticeLists];

type Badge = { text: string; kind: 'danger' | 'warning' | 'primary' | 'grey' };

/**
 * The tag at the card's corner: the review status of the user's own notice, or whether the user has read a notice of the
 * school.
 */
export function badgeOf(list: NoticeListType, item: NoticeItem): Badge | undefined {
  if (list === noticeLists.own) return ownBadges[item.status];
  if (list !== noticeLists.school) return undefined;
  if (!item.readTime) return { text: '未读', kind: 'danger' };
  return item.readTime < item.updateTime ? { text: '已更新', kind: 'primary' } : { text: '已读', kind: 'grey' };
}

const ownBadges: Record<number, Badge> = {
  2: { text: '待审核', kind: 'warning' },
  3: { text: '不通过', kind: 'danger' },
};

/** How many have read or signed a published notice, for staff; `people` is highlighted. */
export function progressOf({ isSign, signNum, publishNum, readNum }: NoticeItem): { text: string; people?: number } {
  if (isSign === 1) return { text: '已签字：', people: signNum ?? 0 };
  const unread = (publishNum ?? 0) - (readNum ?? 0);
  return unread === 0 ? { text: '全部已读' } : { text: '未读：', people: unread };
}

/** Says whether a recipient has signed or still has to. */
export const signatureMark = ({ isScope, isSign, signUrl }: NoticeItem) =>
  isScope === 1 && isSign === 1 ? (signUrl ? '已签字' : '去签字>>') : undefined;
