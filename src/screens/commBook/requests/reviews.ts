import { listOf, question, withLists } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

export type ReviewStudentRow = { student_id: Id; student_name: string; avatar: string; period_id: Id };

/** The children of a period whose reviews have the same state (see `reviewStates`). */
export type ReviewStateGroup = { type: number; list: ReviewStudentRow[] };

export const getPeriodDetail = question(
  (params: { periodId: Id; behaveType: number }) => ({
    url: eduUrl`/app/v1/commBook/periods-detail`,
    method: 'get',
    params,
  }),
  (body: ReviewStateGroup[]) => withLists(listOf(body), 'list'),
);

/** `score` is from 1 to 5; it is missing if the item wasn't rated. */
export type ReviewScore = { code: Id; name: string; score?: number | null };

/** The items to rate in a period: staff get those for the kindergarten, parents those for home. */
export const getCheckList = question(
  (params: { periodId: Id }) => ({
    url: eduUrl`/app/v1/commBook/records-item`,
    method: 'get',
    params,
  }),
  listOf<ReviewScore>,
);

/** `is_review` 1: the review has been written. `status` 1: it is saved, but not sent to the family yet. */
export type CommBookRecord = {
  content: string;
  imgs: string[];
  behave_list: ReviewScore[];
  is_review: number;
  status: number;
};

/** A review of a child, as a list with one entry; the list is empty if the child has no review in that period. */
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
 * A review to save. Staff name the children in `studentIds`; a parent writes about their own child. `behave` holds the scores
 * by item code, `imgs` the pictures' URLs, joined by ",".
 */
export type WrittenReview = {
  periodId: Id;
  behave: Record<string, number>;
  imgs: string;
  /** The template from which the text was started. */
  temp_id: Id;
  content: string;
  studentIds?: Id[];
};

export const createComment = (data: WrittenReview) =>
  requestClient({ url: eduUrl`/app/v1/commBook/records`, method: 'post', data });

export const updateComment = (data: WrittenReview) =>
  requestClient({ url: eduUrl`/app/v1/commBook/records`, method: 'put', data });

type Children = { periodId: Id; studentIds: Id[] };

/** Sends saved reviews to the families. */
export const batchSend = (data: Children) =>
  requestClient({ url: eduUrl`/app/v1/commBook/records-send`, method: 'post', data });

/** Reports that a parent has seen the period. It is idempotent, so it can be a `question`, which may be repeated. */
export const readReport = question(
  (data: { periodId: Id }) => ({ url: eduUrl`/app/v1/commBook/records-read`, method: 'post', data }),
  () => true,
);

/** Reminds families. `type`: 1 to read the review, 2 to fill in how the child behaves at home. */
export const sendNotice = (data: Children & { type: 1 | 2 }) =>
  requestClient({ url: eduUrl`/app/v1/commBook/records-remind`, method: 'post', data });

export const remindParentFill = ({ periodId, studentId }: { periodId: Id; studentId: Id }) =>
  sendNotice({ periodId, studentIds: [studentId], type: 2 });

/** A ready-made text for a review; `type` is its category. */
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
