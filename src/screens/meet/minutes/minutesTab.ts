import type { Edits } from '#/components/editing/edits';
import type { Id } from '#/services/serviceAddresses';

/** The props of each tab of the minutes. */
export type MinutesTab = {
  meetingId: Id;
  /** The user is the meeting's organiser, the only one who can edit it. */
  isOwn: boolean;
  /** The drafts of what is being edited. */
  edits: Edits;
  /** Plays the recording from this second on. */
  jumpAudio: (seconds: number) => void;
};
