/** What a parent asks of the teachers. */
export type Note = {
  entrustId: number;
  studentId: number;
  parentId: number;
  content: string;
  time: number;
  isRead: boolean;
};
