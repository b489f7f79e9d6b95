import { useStore } from 'zustand';
import { askToLeave, useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { type Edits, hasUnsaved, isOnItsWay } from './edits';

/** How long what is being sent keeps a page open before the user is asked, in ms. */
const PATIENCE = 1000;

/** Holds a page back while one of its cards isn't saved; the page isn't drawn for it. */
export function EditsGuard({ edits }: { edits: Edits }) {
  useUnsavedChanges(useStore(edits, hasUnsaved), async (saved) => {
    if (isOnItsWay(edits.getState())) await ended(saved);
    return saved.aborted || (await askToLeave(UNSAVED, saved)) || saved.aborted;
  });
  return null;
}

const ended = (signal: AbortSignal) =>
  new Promise<void>((done) => {
    signal.addEventListener('abort', () => done());
    setTimeout(done, PATIENCE);
  });

export const UNSAVED = '修改尚未保存';
