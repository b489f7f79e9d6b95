import type { ComponentProps } from 'react';
import type { Tag } from '#/kit';
import { themeColors } from '#/theme';

type Standing = Pick<ComponentProps<typeof Tag>, 'text' | 'kind'> & {
  /** Of the hour at which it begins. */
  timeColor?: string;
  /** Its organiser can change it, anybody enter it. */
  isOpen?: boolean;
  isCancellable?: boolean;
  isDeletable?: boolean;
};

const standings: Record<number, Standing> = {
  1: { text: '未开始', kind: 'warning', timeColor: '#B07500', isOpen: true, isCancellable: true, isDeletable: true },
  2: { text: '进行中', kind: 'primary', timeColor: themeColors.accentText, isOpen: true },
  3: { text: '已取消', kind: 'grey', isDeletable: true },
  4: { text: '已结束', kind: 'grey' },
  5: { text: '已结束', kind: 'grey', isDeletable: true },
};

const unknown: Standing = { text: '未知状态', kind: 'grey' };

/** How a meeting stands by its `status`, and what can be done with it then. */
export const standingOf = (status: number) => standings[status] ?? unknown;
