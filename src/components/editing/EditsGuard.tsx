import { useStore } from 'zustand';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { type Edits, hasUnsaved } from './edits';

/** Holds a page back while one of its cards isn't saved; the page isn't drawn for it. */
export function EditsGuard({ edits }: { edits: Edits }) {
  useUnsavedChanges(useStore(edits, hasUnsaved), UNSAVED);
  return null;
}

export const UNSAVED = '修改尚未保存';
