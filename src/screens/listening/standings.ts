import type { ComponentProps } from 'react';
import type { Tag } from '#/kit';

type Deed = 'regenerate' | 'editPictures' | 'remove' | 'cancel';

type Standing = Pick<ComponentProps<typeof Tag>, 'text' | 'kind'> & {
  /** What its teacher presses to record. */
  recording?: string;
  /** What everybody presses to read the record. */
  reading?: string;
  /** What there is to wait for. */
  note?: string;
  /** What else its teacher can do. */
  deeds: readonly Deed[];
};

const standings: Record<number, Standing> = {
  1: { text: '未开始', kind: 'warning', recording: '开始录音', deeds: ['editPictures', 'remove', 'cancel'] },
  2: { text: '进行中', kind: 'primary', recording: '继续录音', deeds: ['editPictures'] },
  3: { text: '已取消', kind: 'grey', deeds: ['remove'] },
  4: { text: '已结束', kind: 'grey', note: '正在生成中，请耐心等待。', deeds: ['editPictures'] },
  5: { text: '已结束', kind: 'grey', reading: '查看记录', deeds: ['regenerate', 'editPictures', 'remove'] },
  6: { text: '待指认', kind: 'grey', reading: '转录已完成，等待指认发言人', deeds: ['editPictures'] },
};

const unknown: Standing = { text: '未知状态', kind: 'grey', deeds: [] };

/** How a record stands by its `status`, and what can be done with it then. */
export const standingOf = (status: number) => standings[status] ?? unknown;

/** The platform is at work on its report. */
export const isBeingMade = ({ status }: { status: number }) => status === 4;
