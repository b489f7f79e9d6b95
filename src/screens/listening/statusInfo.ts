import type { StatusInfo } from '#/components/media/recording/RecordCard';

type ListeningStatusInfo = StatusInfo<'regenerate' | 'editPictures' | 'remove' | 'cancel'> & {
  /** The title of the button with which the teacher starts or continues the recording. */
  recording?: string;
};

const statusInfos: Record<number, ListeningStatusInfo> = {
  1: { text: '未开始', kind: 'warning', recording: '开始录音', actions: ['editPictures', 'remove', 'cancel'] },
  2: { text: '进行中', kind: 'primary', recording: '继续录音', actions: ['editPictures'] },
  3: { text: '已取消', kind: 'grey', actions: ['remove'] },
  4: { text: '已结束', kind: 'grey', note: '正在生成中，请耐心等待。', actions: ['editPictures'] },
  5: { text: '已结束', kind: 'grey', readTitle: '查看记录', actions: ['regenerate', 'editPictures', 'remove'] },
  6: { text: '待指认', kind: 'grey', readTitle: '转录已完成，等待指认发言人', actions: ['editPictures'] },
};

const unknown: ListeningStatusInfo = { text: '未知状态', kind: 'grey', actions: [] };

export const statusInfoOf = (status: number) => statusInfos[status] ?? unknown;

/** Whether the platform is still creating the report. */
export const isBeingMade = ({ status }: { status: number }) => status === 4;
