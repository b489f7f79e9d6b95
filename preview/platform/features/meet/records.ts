import type { Segment } from '../../school/talks.ts';

/** Times are Unix seconds; people are given by their staff ids. */
export type Meeting = {
  meetingId: number;
  subject: string;
  description: string;
  location: string;
  startTime: number;
  organizerId: number;
  /** The people invited. Includes the organiser if the app has sent it so. */
  userIds: number[];
  materials: Material[];
  /** 1 not begun, 2 in progress, 3 cancelled, 4 over. */
  status: 1 | 2 | 3 | 4;
  /** Address of its recording; "" while there is none. */
  fileUrl: string;
  /** When the minutes are ready; 0 while nothing has been recorded. */
  readyTime: number;
  /** Created when they are first requested. */
  minutes?: Minutes;
};

export type Material = { id: number; name: string; url: string; type: number };

export type Minutes = {
  segments: Segment[];
  /** Markdown. */
  summaryContent: string;
  chapters: { id: number; title: string; summaryText: string }[];
  todos: { id: number; description: string }[];
};
