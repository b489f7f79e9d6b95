import type { ReactNode } from 'react';
import { currentRoot, isOpenRoot, meantRoot, subscribeToRoots } from './rootViews';

type OverlayOptions = {
  /** The root view it belongs to (see `useRootView`); a toast goes to the current one when it is left out. */
  root?: symbol;
  /** A toast lies above everything else and outlives its root view. */
  layer?: 'toast';
  /** Keeps touches and the back key from what lies below. */
  modal?: boolean;
  onBack?: () => void;
};

export type OverlayEntry = OverlayOptions & {
  id: number;
  node: ReactNode;
  /** Kept with all that it holds, but neither seen nor asked. */
  isHidden?: boolean;
};

export type OverlayHandle = {
  update(change: Partial<Omit<OverlayEntry, 'id' | 'root'>>): void;
  /** Brings it above what was shown after it. */
  raise(): void;
  remove(): void;
};

/** From the bottom up. */
let entries: readonly OverlayEntry[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

/** Draws `node` above the screens of a root view, and above what was shown there before. */
export function showOverlay(node: ReactNode, options: OverlayOptions = {}): OverlayHandle {
  const id = ++lastId;
  const { root = options.layer === 'toast' ? currentRoot() : meantRoot() } = options;
  setEntries([...entries, { ...options, root, id, node }].flatMap(settled));
  const isOwn = (entry: OverlayEntry) => entry.id === id;
  return {
    update: (change) => setEntries(entries.map((entry) => (isOwn(entry) ? { ...entry, ...change } : entry))),
    raise: () => setEntries([...entries.filter((entry) => !isOwn(entry)), ...entries.filter(isOwn)]),
    remove: () => removeOverlay(id),
  };
}

export function removeOverlay(id: number) {
  if (entries.some((entry) => entry.id === id)) setEntries(entries.filter((entry) => entry.id !== id));
}

/**
 * Android's back key goes to the topmost overlay of the current root view that wants it or keeps it from the screens.
 * Returns whether there was one.
 */
export function pressOverlayBack(): boolean {
  const top = overlaysOf(currentRoot()).findLast((entry) => !entry.isHidden && (entry.onBack || entry.modal));
  top?.onBack?.();
  return top !== undefined;
}

/** What a root view draws above its screens, from the bottom up. */
export function overlaysOf(root: symbol | undefined): readonly OverlayEntry[] {
  const own = entries.filter((entry) => entry.root === root);
  return [...own.filter((entry) => entry.layer !== 'toast'), ...own.filter((entry) => entry.layer === 'toast')];
}

/**
 * An overlay goes with its root view; of what a closed one still asks for, only a toast is of use, and moves to the current
 * one. What was shown while no root view was open waits for the first one.
 */
function settled(entry: OverlayEntry): OverlayEntry | [] {
  if (isOpenRoot(entry.root)) return entry;
  return entry.root === undefined || entry.layer === 'toast' ? { ...entry, root: currentRoot() } : [];
}
subscribeToRoots(() => {
  if (!entries.every(({ root }) => isOpenRoot(root))) setEntries(entries.flatMap(settled));
});

export function subscribeToOverlays(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** Changes with every change of the overlays. */
export const getOverlays = () => entries;

function setEntries(next: readonly OverlayEntry[]) {
  entries = next;
  for (const listener of listeners) listener();
}
