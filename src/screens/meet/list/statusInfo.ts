import type { StatusInfo } from '#/components/media/recording/RecordCard';
import { themeColors } from '#/theme';

type MeetingStatusInfo = StatusInfo<'remove' | 'cancel'> & {
  /** The organiser can edit the meeting, and everybody can enter it. */
  isOpen?: boolean;
  /** The colour of the start time. */
  timeColor?: string;
};

const statusInfos: Record<number, MeetingStatusInfo> = {
  1: {
    text: '未开始',
    kind: 'warning',
    isOpen: true,
    timeColor: themeColors.warningText,
    actions: ['remove', 'cancel'],
  },
  2: { text: '进行中', kind: 'primary', isOpen: true, timeColor: themeColors.accentText, actions: [] },
  3: { text: '已取消', kind: 'grey', actions: ['remove'] },
  4: { text: '已结束', kind: 'grey', note: '生成会议纪要中，请耐心等待。', actions: [] },
  5: { text: '已结束', kind: 'grey', readTitle: '查看会议纪要', actions: ['remove'] },
};

const unknown: MeetingStatusInfo = { text: '未知状态', kind: 'grey', actions: [] };

export const statusInfoOf = (status: number) => statusInfos[status] ?? unknown;

/** Whether the platform is still creating the minutes. */
export const isCreatingMinutes = ({ status }: { status: number }) => status === 4;
