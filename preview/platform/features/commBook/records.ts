/** Which behaviour a review is about: 1 in the kindergarten, written by staff; 3 at home, written by the family. */
export type Kind = 1 | 3;

/** 1 小班, 2 中班, 3 大班. */
export type Template = 1 | 2 | 3;

/** An item on which children are rated. Old reviews still show the name of a deleted one. */
export type Item = {
  code: number;
  name: string;
  kind: Kind;
  template: Template;
  /** The code of its domain, such as 健康. */
  domain: number;
  /** Chosen by default, until the school makes its own choice. */
  isBase: boolean;
  /** Written by the school. */
  isOwn: boolean;
  isDeleted: boolean;
};

export type GradeSettings = {
  /** 1 to 4 from weekly to once a term; 0 by hand. */
  frequency: number;
  chosen: Record<Kind, { template: Template; codes: number[] }>;
};

/** Dates as "2026-09-01". */
export type Period = {
  id: number;
  classId: number;
  semesterId: number;
  name: string;
  startDate: string;
  endDate: string;
  /** By the child's id. */
  reviews: Map<number, ChildReviews>;
};

export type ChildReviews = {
  1?: Review;
  3?: Review;
  /** Whether the teacher's review has been sent, so that the family sees it. */
  isSent: boolean;
  isRead: boolean;
};

export type Review = {
  /** The id of a member of staff or a parent. */
  authorId: number;
  content: string;
  imgs: string[];
  /** All items that were chosen when it was written. One that wasn't rated has no score. */
  ratings: { code: number; score?: number }[];
};
