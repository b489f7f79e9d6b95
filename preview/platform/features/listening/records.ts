import type { Segment } from '../../school/talks.ts';

/** Times are Unix seconds. */
export type Listening = {
  listeningId: number;
  /** Whose record it is. */
  staffId: number;
  studentIds: number[];
  contextDescription: string;
  materials: Picture[];
  startTime: number;
  /** 1 not begun, 2 in progress, 3 cancelled, 4 over. */
  status: 1 | 2 | 3 | 4;
  /** Address of its recording; "" while there is none. */
  fileUrl: string;
  /** Until when the platform works on what comes next: the transcript, then the report. */
  readyTime: number;
  /** Who speaks has been said, on the mobile site: the report can be written. */
  isNamed: boolean;
  /** Made when somebody first asks for it. */
  results?: Results;
};

export type Picture = { id: number; name: string; url: string; type: number };

export type Results = {
  segments: Segment[];
  summaryContents: string;
  todos: string;
};
