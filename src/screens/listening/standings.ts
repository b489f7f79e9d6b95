import type { Standing } from '#/components/media/recording/RecordCard';

type ListeningStanding = Standing<'regenerate' | 'editPictures' | 'remove' | 'cancel'> & {
  /** The title of the button with which the teacher starts or continues the recording. */
  recording?: string;
};

const standings: Record<number, ListeningStanding> = {
  1: { text: '未开始', kind: 'warning', recording: '开始录音', deeds: ['editPictures', 'remove', 'cancel'] },
  2: { text: '进行中', kind: 'primary', recording: '继续录音', deeds: ['editPictures'] },
  3: { text: '已取消', kind: 'grey', deeds: ['remove'] },
  4: { text: '已结束', kind: 'grey', note: '正在生成中，请耐心等待。', deeds: ['editPictures'] },
  5: { text: '已结束', kind: 'grey', reading: '查看记录', deeds: ['regenerate', 'editPictures', 'remove'] },
  6: { text: '待指认', kind: 'grey', reading: '转录已完成，等待指认发言人', deeds: ['editPictures'] },
};

const unknown: ListeningStanding = { text: '未知状态', kind: 'grey', deeds: [] };

export const standingOf = (status: number) => standings[status] ?? unknown;

/** Whether the platform is still creating the report. */
export const isBeingMade = ({ status }: { status: number }) => status === 4;
