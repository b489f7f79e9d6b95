import type { Edits } from '#/components/editing/edits';
import type { Id } from '#/services/serviceAddresses';

/** What each tab of the minutes gets. */
export type MinutesTab = {
  meetingId: Id;
  /** The user is its organiser, who alone changes something. */
  isOwn: boolean;
  /** What is being changed. */
  edits: Edits;
  /** Plays the recording from a second of it. */
  jumpAudio: (seconds: number) => void;
};
