import { createStore, type StoreApi } from 'zustand';
import { isSame } from '#/components/requests/mergeChanges';

/**
 * What is typed into one card: it stands open, is being sent, or could not be saved. `over` holds what stood in the typed
 * fields when they were changed.
 */
export type Draft<Fields = Record<string, unknown>> = {
  typed: Partial<Fields>;
  over: Partial<Fields>;
  state: 'open' | 'sending' | 'failed';
};

/**
 * The drafts of a page, by card. They outlive the cards, which a long list takes away while they are out of sight, and each
 * card listens to its own: typing redraws no other one.
 */
export type Edits = StoreApi<Record<string, Draft | undefined>>;

export const createEdits = (): Edits => createStore(() => ({}));

/** Whether something would be lost with the page. */
export const hasUnsaved = (drafts: Record<string, Draft | undefined>) =>
  Object.values(drafts).some((draft) => draft && (draft.state !== 'open' || !isSame(draft.typed, draft.over)));
