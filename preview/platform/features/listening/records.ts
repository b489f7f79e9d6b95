import type { Segment } from '../../school/talks.ts';

/** Times are Unix seconds. */
export type Listening = {
  listeningId: number;
  /** The teacher who made the record. */
  staffId: number;
  studentIds: number[];
  contextDescription: string;
  materials: Picture[];
  startTime: number;
  /** 1 not begun, 2 in progress, 3 cancelled, 4 over. */
  status: 1 | 2 | 3 | 4;
  /** Address of its recording; "" while there is none. */
  fileUrl: string;
  /** When the platform finishes its current step: the transcript, then the report. */
  readyTime: number;
  /** Whether the speakers have been named, on the mobile site: only then is the report written. */
  isNamed: boolean;
  /** Created when it is first requested. */
  results?: Results;
};

export type Picture = { id: number; name: string; url: string; type: number };

export type Results = {
  segments: Segment[];
  summaryContents: string;
  todos: string;
};
