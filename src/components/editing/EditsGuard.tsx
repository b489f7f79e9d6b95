import { useStore } from 'zustand';
import { askToLeave, useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { type Edits, hasUnsaved, isSendingAll } from './edits';

/** How long to wait for the answer to a save before the user is asked, in ms. */
const SAVE_WAIT = 1000;

/** Asks the user before a page with unsaved cards closes. A component of its own, so that edits don't re-render the page. */
export function EditsGuard({ edits }: { edits: Edits }) {
  useUnsavedChanges(useStore(edits, hasUnsaved), async (signal) => {
    if (isSendingAll(edits.getState())) await waitUntilSaved(signal);
    return signal.aborted || (await askToLeave(UNSAVED, signal)) || signal.aborted;
  });
  return null;
}

const waitUntilSaved = (signal: AbortSignal) =>
  new Promise<void>((done) => {
    signal.addEventListener('abort', () => done());
    setTimeout(done, SAVE_WAIT);
  });

export const UNSAVED = '修改尚未保存';
