/** An item that waits for a review, as the inbox lists it. */
export type ReviewItem = {
  bizId: number;
  title: string;
  time: number;
  status: number;
  remark: string;
  /** JSON text, whose fields differ for each kind. */
  abstract: string;
};
