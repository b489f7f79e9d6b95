import { createStore, type StoreApi } from 'zustand';
import { isSame } from '#/components/requests/mergeChanges';

/**
 * What the user has typed into one card, which is open, being sent, or could not be saved. `original` holds the values that
 * the typed fields had before.
 */
export type Draft<Fields = Record<string, unknown>> = {
  typed: Partial<Fields>;
  original: Partial<Fields>;
  state: 'open' | 'sending' | 'failed';
};

/**
 * The drafts of a page, by card. They are stored outside the cards, because a long list unmounts cards that are out of sight.
 * Each card subscribes to its own draft, so that typing re-renders no other card.
 */
export type Edits = StoreApi<Record<string, Draft | undefined>>;

export const createEdits = (): Edits => createStore(() => ({}));

type Drafts = Record<string, Draft | undefined>;

const hasChanges = (draft?: Draft) => draft?.state === 'open' && !isSame(draft.typed, draft.original);

/** Whether the user would lose something if the page closed. */
export const hasUnsaved = (drafts: Drafts) =>
  Object.values(drafts).some((draft) => hasChanges(draft) || (draft && draft.state !== 'open'));

/** Whether the user would lose something if the open cards closed. */
export const hasOpenChanges = (drafts: Drafts) => Object.values(drafts).some(hasChanges);

/** Whether everything that is unsaved is being sent. */
export const isSendingAll = (drafts: Drafts) =>
  Object.values(drafts).every((draft) => !hasChanges(draft) && draft?.state !== 'failed');

export const removeDrafts = (edits: Edits, shouldRemove: (key: string, draft?: Draft) => boolean) =>
  edits.setState((drafts) => Object.fromEntries(Object.entries(drafts).filter((each) => !shouldRemove(...each))), true);
