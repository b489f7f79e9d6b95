import { useStore } from 'zustand';
import { askToLeave, useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { type Edits, hasUnsaved, isOnItsWay } from './edits';

/** How long to wait for a save in flight before the user is asked, in ms. */
const PATIENCE = 1000;

/** Asks the user before a page with unsaved cards closes. A component of its own, so that edits don't re-render the page. */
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
