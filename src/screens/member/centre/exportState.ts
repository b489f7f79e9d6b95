import type { PhotoExportRecord } from '#/screens/member/requests/benefits';
import { readDate } from '#/utils/dates';

const DAY = 86_400_000;
/** How long an export's file is kept, in days from its request. */
const KEPT = 7;

export const isLinkExpired = ({ createTime }: PhotoExportRecord, now: number) =>
  Math.floor((now - readDate(createTime).valueOf()) / DAY) >= KEPT;

const states: Record<number, { text: string; color: string }> = {
  1: { text: '待导出', color: '#1890FF' },
  2: { text: '导出中', color: '#FFA940' },
  3: { text: '已完成', color: '#52C41A' },
  4: { text: '导出失败', color: '#FF4D4F' },
};

/** The text for the status of an export, and its colour. */
export function getStatusText(record: PhotoExportRecord, now: number) {
  if (record.status === 3 && isLinkExpired(record, now)) return { text: '已失效', color: '#999999' };
  return states[record.status] ?? { text: '', color: '#999999' };
}
