import type { AttendanceRecord } from '#/screens/attendance/requests/types';

const results: Record<number, { text: string; color: string } | undefined> = {
  2: { text: '迟到', color: '#FE683A' },
  3: { text: '早退', color: '#56B9FF' },
  4: { text: '缺卡', color: '#FF6565' },
};
const onLeave = { text: '请假', color: '#4E78FF' };

/** The tag for the result of an expected punch; undefined if the punch was normal. */
export const resultOf = ({ isLeave, status }: Pick<AttendanceRecord, 'isLeave' | 'status'>) =>
  isLeave === 1 ? onLeave : results[status];

type Viewer = { isStaff: boolean; isOwn: boolean; mayModify: () => boolean };

/** Parents, and staff for themselves, can apply for a fill-card. With the permission, staff can correct others' results. */
export function actionFor({ status, applyStatus }: Pick<AttendanceRecord, 'status' | 'applyStatus'>, viewer: Viewer) {
  if (!viewer.isStaff || viewer.isOwn) return status === 4 && applyStatus !== 1 ? 'fillCard' : undefined;
  return [2, 3, 4].includes(status) && viewer.mayModify() ? 'correction' : undefined;
}
