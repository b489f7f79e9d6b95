import type { GlobalModalEntry } from './events';

type QueuedEntry = GlobalModalEntry & { modalKey: string; id: number };

export type GlobalModalState = {
  /** Oldest first; the last one is shown, the others wait under it. Empty once the closing fade has ended. */
  queue: readonly QueuedEntry[];
  /** Removed from the queue, still fading out. */
  leaving: readonly QueuedEntry[];
  isOpen: boolean;
  /** The latest entry opened the overlay, so it needn't wait for another one to fade out. */
  ignoreDelay: boolean;
  lastId: number;
};

export type GlobalModalAction =
  | { type: 'show'; entry: GlobalModalEntry; now: number }
  | { type: 'hide'; modalKey: string }
  | { type: 'back' }
  | { type: 'left'; id: number }
  | { type: 'closed' };

export const closedModal: GlobalModalState = { queue: [], leaving: [], isOpen: false, ignoreDelay: false, lastId: 0 };

export function globalModalReducer(state: GlobalModalState, action: GlobalModalAction): GlobalModalState {
  const { queue, leaving } = state;
  switch (action.type) {
    case 'show': {
      const id = state.lastId + 1;
      const entry = { ...action.entry, modalKey: action.entry.modalKey ?? String(action.now), id };
      return {
        queue: [...queue.filter((other) => !other.skipQueue), entry],
        leaving: [...leaving, ...queue.filter((other) => other.skipQueue)],
        isOpen: true,
        ignoreDelay: queue.length === 0,
        lastId: id,
      };
    }
    case 'hide':
      return remove(state, (entry) => entry.modalKey === action.modalKey);
    case 'back':
      return remove(state, (entry) => entry === queue.at(-1));
    case 'left':
      return { ...state, leaving: leaving.filter((entry) => entry.id !== action.id) };
    case 'closed':
      // Another entry may have been shown just before the fade ended.
      return state.isOpen ? state : { ...closedModal, lastId: state.lastId };
  }
}

function remove(state: GlobalModalState, matches: (entry: QueuedEntry) => boolean): GlobalModalState {
  const remaining = state.queue.filter((entry) => !matches(entry));
  // If there is only one entry, any key closes the overlay. The overlay also closes if all entries have the key: otherwise an
  // empty card would be left. The content stays on the card while it fades out.
  if (state.queue.length === 1 || remaining.length === 0) return { ...state, isOpen: false };
  return { ...state, queue: remaining, leaving: [...state.leaving, ...state.queue.filter(matches)] };
}
