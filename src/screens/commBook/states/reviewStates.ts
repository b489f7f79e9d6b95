import { AT_HOME, IN_SCHOOL } from '#/screens/commBook/kinds';

export type ReviewState = {
  /** The platform's code for the state. */
  type: number;
  label: string;
  /** What teachers can do for all ticked children at once. */
  batch?: 'write' | 'send';
  /** What the families are reminded of: 1 to read the review, 2 to answer it. */
  reminder?: 1 | 2;
};

/** The states that a review can have, by its kind. */
export const reviewStates: Record<number, ReviewState[]> = {
  [IN_SCHOOL]: [
    { type: 0, label: '未点评', batch: 'write' },
    { type: 1, label: '未发送', batch: 'send' },
    { type: 2, label: '已发送' },
  ],
  [AT_HOME]: [
    { type: 0, label: '未读', reminder: 1 },
    { type: 11, label: '未填写', reminder: 2 },
    { type: 12, label: '已填写' },
  ],
};
