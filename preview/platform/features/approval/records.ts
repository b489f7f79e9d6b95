/** What waits for a review, as the inbox lists it. */
export type ReviewItem = {
  bizId: number;
  title: string;
  time: number;
  status: number;
  remark: string;
  /** JSON, of another shape for each kind. */
  abstract: string;
};
