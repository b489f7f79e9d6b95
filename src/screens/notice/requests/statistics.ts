import { question } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** The recipients, by whether they have read and signed. */
export type ByReaction<Part> = { unread: Part; read: Part; unsign: Part; sign: Part };

/** `staff` is missing if there are no staff among the recipients. */
export type NoticeStatGroup = {
  num: number;
  staff?: { num: number };
  class?: { classId: Id; className: string; num: number }[];
};

/** The response can be empty if there are no recipients. */
export type NoticeStatSummary = Partial<
  ByReaction<NoticeStatGroup> & { totalNum: number; readNum: number; signNum: number }
>;

export const noticeStat = question(
  (noticeId: Id) => ({
    url: eduUrl`/v1/interaction/notices/statistic`,
    method: 'get',
    params: { noticeId },
  }),
  (counts: NoticeStatSummary | '') => counts || {},
);

/** `time`: when they read it, 0 or missing for never. */
export type NoticeStatUser = { avatar: string; userName: string; time?: number; signUrl?: string };
export type NoticeStatPeople = Partial<ByReaction<{ num: number; list?: NoticeStatUser[] }>>;

/** `type`: "1" the staff, with the `classId` "0"; "2" a class. */
export const noticeStatUser = question(
  (params: { noticeId: Id; type: '1' | '2'; classId: Id }) => ({
    url: eduUrl`/v1/interaction/notices/statistic/user`,
    method: 'get',
    params,
  }),
  (people: NoticeStatPeople | '') => people || {},
);
