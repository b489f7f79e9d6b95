/** What one class does in the week of that Monday. */
export type Plan = {
  id: number;
  classId: number;
  startDate: string;
  /** 1 text, 2 pictures. */
  type: 1 | 2;
  /** Seven lists, from Monday on. */
  content: { name: string; content: string }[][];
  /** Addresses, joined by ",". */
  img: string;
};
