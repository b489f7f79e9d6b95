import type { PersonKey } from '../../core/account.ts';

export type Notice = {
  noticeId: number;
  type: 1 | 2;
  title: string;
  cover: string;
  content: string;
  isTop: 0 | 1;
  topEndtime: number;
  isSign: 0 | 1;
  templateId: number;
  musicId: number;
  backgroundId: number;
  /** 1 classes, 2 students, 3 staff, 4 the whole school. */
  scopeType: 1 | 2 | 3 | 4;
  scope: number[];
  createUserId: number;
  publisher: string;
  /** The sender shown: 1 the publisher, 2 the school. */
  publishUserType: 1 | 2;
  createTime: number;
  updateTime: number;
  /** 1 published, 2 awaiting review, 3 rejected. */
  status: 1 | 2 | 3;
  /** When parents and staff have read and signed it. */
  reactions: Map<PersonKey, Reaction>;
};

export type Reaction = { readTime: number; signUrl: string; signTime: number };
