import { listOf, question, withLists } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

export type ReviewStudentRow = { student_id: Id; student_name: string; avatar: string; period_id: Id };

/** The children of a period whose reviews stand alike (see `reviewStates`). */
export type ReviewStateGroup = { type: number; list: ReviewStudentRow[] };

export const getPeriodDetail = question(
  (params: { periodId: Id; behaveType: number }) => ({
    url: eduUrl`/app/v1/commBook/periods-detail`,
    method: 'get',
    params,
  }),
  (body: ReviewStateGroup[]) => withLists(listOf(body), 'list'),
);

/** From 1 to 5; one that wasn't rated has no score. */
export type ReviewScore = { code: Id; name: string; score?: number | null };

/** What a period is rated on: staff get the items of the kindergarten, parents those of home. */
export const getCheckList = question(
  (params: { periodId: Id }) => ({
    url: eduUrl`/app/v1/commBook/records-item`,
    method: 'get',
    params,
  }),
  listOf<ReviewScore>,
);

/** `is_review` 1: it has been written. `status` 1: the teacher has saved it, and the family hasn't got it yet. */
export type CommBookRecord = {
  content: string;
  imgs: string[];
  behave_list: ReviewScore[];
  is_review: number;
  status: number;
};

/** One review of a child, in a list of its own; the list is empty where the child has none in that period. */
export const getCommentDetail = question(
  (params: { periodId: Id; studentId: Id; behaveType: number }) => ({
    url: eduUrl`/app/v1/commBook/records-detail`,
    method: 'get',
    params,
  }),
  (body: Partial<CommBookRecord> | []): CommBookRecord[] =>
    Array.isArray(body)
      ? []
      : [
          {
            content: body.content ?? '',
            imgs: body.imgs ?? [],
            behave_list: body.behave_list ?? [],
            is_review: body.is_review ?? 0,
            status: body.status ?? 0,
          },
        ],
);

/**
 * What is written: by staff about the children that they name, by a parent about the own one. `behave` has the scores by
 * the codes of their items, `imgs` joins the addresses by ",".
 */
export type WrittenReview = {
  periodId: Id;
  behave: Record<string, number>;
  imgs: string;
  /** The template that the words began with. */
  temp_id: Id;
  content: string;
  studentIds?: Id[];
};

export const createComment = (data: WrittenReview) =>
  requestClient({ url: eduUrl`/app/v1/commBook/records`, method: 'post', data });

export const updateComment = (data: WrittenReview) =>
  requestClient({ url: eduUrl`/app/v1/commBook/records`, method: 'put', data });

type Children = { periodId: Id; studentIds: Id[] };

/** Lets the families have what was saved. */
export const batchSend = (data: Children) =>
  requestClient({ url: eduUrl`/app/v1/commBook/records-send`, method: 'post', data });

/** A parent has seen the period. Told twice it is still one reading: it may be repeated like a question. */
export const readReport = question(
  (data: { periodId: Id }) => ({ url: eduUrl`/app/v1/commBook/records-read`, method: 'post', data }),
  () => true,
);

/** `type`: 1 to read the review, 2 to fill in how the child is at home. */
export const sendNotice = (data: Children & { type: 1 | 2 }) =>
  requestClient({ url: eduUrl`/app/v1/commBook/records-remind`, method: 'post', data });

export const remindParentFill = ({ periodId, studentId }: { periodId: Id; studentId: Id }) =>
  sendNotice({ periodId, studentIds: [studentId], type: 2 });

/** Ready-made words; `type` is their category. */
export type ReviewTemplate = { temp_id: Id; content: string; type: Id; type_name: string };

export const getCommentTemplate = question(
  (params: { word: string }) => ({
    url: eduUrl`/app/v1/commBook/records-temp`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  listOf<ReviewTemplate>,
);
