import type { ReactNode } from 'react';
import { currentRoot, isOpenRoot, subscribeToRoots, targetRoot } from './rootViews';

type OverlayOptions = {
  /**
   * The root view it belongs to (see `useRootView`). By default the one of `inRoot` or else the current one; for a toast always
   * the current one.
   */
  root?: symbol;
  /** A toast is above everything else, and moves to another root view when its own closes. */
  layer?: 'toast';
  /** Blocks touches and the back key for everything below. */
  modal?: boolean;
  onBack?: () => void;
};

export type OverlayEntry = OverlayOptions & {
  id: number;
  node: ReactNode;
  /** Stays mounted with its state, but can't be seen and doesn't get the back key. */
  isHidden?: boolean;
};

export type OverlayHandle = {
  update(change: Partial<Omit<OverlayEntry, 'id' | 'root'>>): void;
  /** Moves it above the overlays that were shown after it. */
  raise(): void;
  remove(): void;
};

/** From the bottom up. */
let entries: readonly OverlayEntry[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

/** Renders `node` above the screens of a root view, and above the overlays that are there already. */
export function showOverlay(node: ReactNode, options: OverlayOptions = {}): OverlayHandle {
  const id = ++lastId;
  const { root = options.layer === 'toast' ? currentRoot() : targetRoot() } = options;
  setEntries([...entries, { ...options, root, id, node }].flatMap(moveToOpenRoot));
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
 * Sends Android's back key to the topmost overlay of the current root view that has `onBack` or is modal. Returns whether there
 * was one.
 */
export function pressOverlayBack(): boolean {
  const top = overlaysOf(currentRoot()).findLast((entry) => !entry.isHidden && (entry.onBack || entry.modal));
  top?.onBack?.();
  return top !== undefined;
}

/** The overlays of a root view, from the bottom up. */
export function overlaysOf(root: symbol | undefined): readonly OverlayEntry[] {
  const own = entries.filter((entry) => entry.root === root);
  return [...own.filter((entry) => entry.layer !== 'toast'), ...own.filter((entry) => entry.layer === 'toast')];
}

/**
 * An overlay disappears with its root view. Only a toast moves to the current one. What was shown while no root view was open
 * waits for the first one.
 */
function moveToOpenRoot(entry: OverlayEntry): OverlayEntry | [] {
  if (isOpenRoot(entry.root)) return entry;
  return entry.root === undefined || entry.layer === 'toast' ? { ...entry, root: currentRoot() } : [];
}
subscribeToRoots(() => {
  if (!entries.every(({ root }) => isOpenRoot(root))) setEntries(entries.flatMap(moveToOpenRoot));
});

export function subscribeToOverlays(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** Returns a new array after each change. */
export const getOverlays = () => entries;

function setEntries(next: readonly OverlayEntry[]) {
  entries = next;
  for (const listener of listeners) listener();
}
