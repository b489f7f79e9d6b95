import type { ListeningQuery } from '#/screens/listening/requests';
import type { Id } from '#/services/serviceAddresses';

type Group = { id: Id; name: string };

/** The filters of the list of records. */
export type ListeningFilters = {
  studentName: string;
  tagName: string;
  /** Values of `modes` and `statuses`. */
  modeType: number;
  statusType: number;
  /** The class, and its grade. */
  curClass?: Group;
  curGrade?: Group;
  /** The first and the last day, "YYYY-MM-DD"; "" leaves that side open. */
  startDate: string;
  endDate: string;
};

export const noFilters: ListeningFilters = {
  studentName: '',
  tagName: '',
  modeType: 0,
  statusType: 0,
  startDate: '',
  endDate: '',
};

export const modes = [
  { value: 0, text: '全部' },
  { value: 1, text: '一对一' },
  { value: 2, text: '小组' },
];

export const statuses = [
  { value: 0, text: '全部' },
  { value: 1, text: '未开始' },
  { value: 2, text: '已结束' },
];

export const queryOf = (filters: ListeningFilters): ListeningQuery => ({
  deptId: filters.curClass?.id,
  startTime: filters.startDate || undefined,
  endTime: filters.endDate || undefined,
  studentName: filters.studentName.trim(),
  status: filters.statusType,
  type: filters.modeType,
  tag: filters.tagName.trim(),
});

/** Whether any filter is set. */
export const isFiltered = (filters: ListeningFilters) => Object.values(queryOf(filters)).some(Boolean);
