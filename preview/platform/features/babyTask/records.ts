import type { PersonKey } from '../../core/account.ts';
import type { Author } from '../../school/records.ts';

/** What a teacher asks families to do at home. */
export type Task = {
  id: number;
  title: string;
  content: string;
  cover: string;
  background: string;
  resource: Media[];
  /** Unix seconds, as are all times here. */
  start: number;
  end: number;
  taskCycle: number;
  /** How often each child has to check in. */
  needClockinNum: number;
  classIds: number[];
  templateId: number;
  templateCate: number;
  staffId: number;
  time: number;
  /** Whether check-ins can be liked and commented. */
  isOpen: boolean;
  /** A prize for some of the children who have finished. */
  prize?: { url: string; studentIds: number[] };
  /** The parents who have opened it. */
  readers: Set<number>;
};

export type CheckIn = {
  id: number;
  taskId: number;
  studentId: number;
  parentId: number;
  content: string;
  resource: Media[];
  time: number;
  /** Who likes it. */
  likes: Set<PersonKey>;
};

export type Comment = {
  id: number;
  checkInId: number;
  author: Author;
  content: string;
  time: number;
  /** The comment that it answers. */
  answered?: Comment;
};

/** 1 picture, 2 film, 3 recording. */
export type Media = { resourceType: 1 | 2 | 3; url: string; fileSize: number };
