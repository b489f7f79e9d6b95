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

type Drafts = Record<string, Draft | undefined>;

const isTyping = (draft?: Draft) => draft?.state === 'open' && !isSame(draft.typed, draft.over);

/** Whether something would be lost with the page. */
export const hasUnsaved = (drafts: Drafts) =>
  Object.values(drafts).some((draft) => isTyping(draft) || (draft && draft.state !== 'open'));

/** Whether something would be lost with the cards that stand open. */
export const hasTyping = (drafts: Drafts) => Object.values(drafts).some(isTyping);

/** Whether nothing is unsaved but what is being sent. */
export const isOnItsWay = (drafts: Drafts) =>
  Object.values(drafts).every((draft) => !isTyping(draft) && draft?.state !== 'failed');

/** Gives up some of the drafts. */
export const forget = (edits: Edits, isOver: (key: string, draft?: Draft) => boolean) =>
  edits.setState((drafts) => Object.fromEntries(Object.entries(drafts).filter((each) => !isOver(...each))), true);
