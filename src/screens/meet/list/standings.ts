import type { Standing } from '#/components/media/recording/RecordCard';
import { themeColors } from '#/theme';

type MeetingStanding = Standing<'remove' | 'cancel'> & {
  /** The organiser can edit the meeting, and everybody can enter it. */
  isOpen?: boolean;
  /** The colour of the start time. */
  timeColor?: string;
};

const standings: Record<number, MeetingStanding> = {
  1: { text: '未开始', kind: 'warning', isOpen: true, timeColor: '#B07500', deeds: ['remove', 'cancel'] },
  2: { text: '进行中', kind: 'primary', isOpen: true, timeColor: themeColors.accentText, deeds: [] },
  3: { text: '已取消', kind: 'grey', deeds: ['remove'] },
  4: { text: '已结束', kind: 'grey', note: '生成会议纪要中，请耐心等待。', deeds: [] },
  5: { text: '已结束', kind: 'grey', reading: '查看会议纪要', deeds: ['remove'] },
};

const unknown: MeetingStanding = { text: '未知状态', kind: 'grey', deeds: [] };

export const standingOf = (status: number) => standings[status] ?? unknown;

/** Whether the platform is still creating the minutes. */
export const isBeingMade = ({ status }: { status: number }) => status === 4;
