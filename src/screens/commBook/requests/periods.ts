import { listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** A term is identified by its school year and by `type`, which part of the year it is. */
export type TermKey = { year: Id; type: Id };

/** `is_current` 1: the current term. */
export type CommBookTerm = TermKey & { term_name: string; is_current: number; start_date: string; end_date: string };

export const getSemesterList = question(
  () => ({ url: eduUrl`/app/v1/commBook/terms`, method: 'get', isForAnyChild: true }),
  listOf<CommBookTerm>,
);

/** How many periods a class has in a term, and how many of them are finished; `finish_percent` is from 0 to 1. */
export type CommBookClassProgress = {
  class_id: Id;
  class_name: string;
  total_numb: number;
  finish_numb: number;
  finish_percent: number;
};

export const getClassStatistics = question(
  (params: TermKey) => ({ url: eduUrl`/app/v1/commBook/class-statistics`, method: 'get', params }),
  listOf<CommBookClassProgress>,
);

/** `sch_…`: how many children have a teacher's review, and how many there are; `home_…`: the same for the families' answers. */
export type CommBookPeriod = {
  period_id: Id;
  name: string;
  sch_finish_numb: number;
  sch_total_numb: number;
  home_finish_numb: number;
  home_total_numb: number;
};

export type CommBookPeriodStats = { finish_numb?: number; total_numb?: number; list?: CommBookPeriod[] };

/** The periods of one class in a term. */
export const getPeriodsList = question(
  (params: TermKey & { classId: Id }) => ({
    url: eduUrl`/app/v1/commBook/periods-statistics`,
    method: 'get',
    params,
  }),
  (stats: CommBookPeriodStats) => stats,
);

/** `un_review_numb`: how many children wait for their teacher's review. */
export type CommBookLastPeriod = {
  period_id: Id;
  name: string;
  start_date: string;
  end_date: string;
  un_review_numb: number;
};

/** The latest period of a class, in any term; an empty object if the class has none. */
export const getClassLastStatistics = question(
  (params: { classId: Id }) => ({ url: eduUrl`/app/v1/commBook/periods-last`, method: 'get', params }),
  (last: Partial<CommBookLastPeriod> | null | undefined) => last ?? {},
);

/** Dates as "YYYY-MM-DD". */
export const createPeriod = (data: TermKey & { name: string; classId: Id; startDate: string; endDate: string }) =>
  requestClient({ url: eduUrl`/app/v1/commBook/periods`, method: 'post', data });

export const updatePeriodName = (data: { periodId: Id; name: string }) =>
  requestClient({ url: eduUrl`/app/v1/commBook/periods`, method: 'put', data });

export const deletePeriod = (data: { periodId: Id }) =>
  requestClient({ url: eduUrl`/app/v1/commBook/periods`, method: 'delete', data });

/** `is_finish` 1: the family has filled it in. `is_last` 1: the latest period. */
export type ChildPeriodEntry = { period_id: Id; name: string; is_finish: number; is_last: number };

/** The periods of the child that is selected in the host. */
export const getStudentsPeriodsList = question(
  (params: TermKey) => ({ url: eduUrl`/app/v1/commBook/students-statistics`, method: 'get', params }),
  listOf<ChildPeriodEntry>,
);
