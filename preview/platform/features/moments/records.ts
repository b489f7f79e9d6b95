import type { Author } from '../../school/records.ts';

/** A moment that staff or parents share with the families of a class. */
export type ClassMoment = {
  id: number;
  classId: number;
  author: Author;
  title: string;
  content: string;
  time: number;
  labelIds: number[];
  media: MomentMedia[];
  status: Status;
};

export type MomentComment = {
  id: number;
  momentId: number;
  author: Author;
  content: string;
  time: number;
  status: Status;
};

/** 1 published, 2 waiting for a review, 3 rejected. */
export type Status = 1 | 2 | 3;

export type MomentMedia = {
  /** 1 picture, 2 film, 3 recording. */
  type: 1 | 2 | 3;
  url: string;
  /** A film's poster. */
  cover: string;
  /** In bytes. */
  size: number;
  /** The children who are on it. */
  studentIds: number[];
};
