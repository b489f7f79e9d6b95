/** The plan of one class for the week that begins on `startDate`, a Monday. */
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
