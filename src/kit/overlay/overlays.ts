import type { ReactNode } from 'react';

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

/** The open root views; the one mounted or touched last, the current one, stands at the end. */
let roots: readonly symbol[] = [];
/** From the bottom up. */
let entries: readonly OverlayEntry[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

/** Draws `node` above the screens of a root view, and above what was shown there before. */
export function showOverlay(node: ReactNode, options: OverlayOptions = {}): OverlayHandle {
  const id = ++lastId;
  const { layer } = options;
  const { root = layer === 'toast' ? currentRoot() : meantRoot() } = options;
  const hasClosed = root !== undefined && !roots.includes(root);
  // Of what a closed root view still asks for, only a toast is of use.
  if (!hasClosed || layer === 'toast') {
    setEntries([...entries, { ...options, root: hasClosed ? roots.at(-1) : root, id, node }]);
  }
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
 * Answers whether there was one.
 */
export function pressOverlayBack(): boolean {
  const top = overlaysOf(roots.at(-1)).findLast((entry) => !entry.isHidden && (entry.onBack || entry.modal));
  top?.onBack?.();
  return top !== undefined;
}

/** What a root view draws above its screens, from the bottom up. */
export function overlaysOf(root: symbol | undefined): readonly OverlayEntry[] {
  const own = entries.filter((entry) => entry.root === root);
  return [...own.filter((entry) => entry.layer !== 'toast'), ...own.filter((entry) => entry.layer === 'toast')];
}

export function openRoot(root: symbol) {
  roots = [...roots, root];
  // What was shown while no root view was open appears in the first one.
  if (entries.some((entry) => !entry.root))
    setEntries(entries.map((entry) => (entry.root ? entry : { ...entry, root })));
}

export const currentRoot = () => roots.at(-1);
/** The root view whose work goes on in `inRoot`. */
let working: symbol | undefined;

/** Lets `run` show windows and go to screens in its own root view; in one that has closed nothing comes of it. */
export function inRoot(root: symbol | undefined, run: () => void) {
  working = root;
  try {
    run();
  } finally {
    working = undefined;
  }
}

/** Where windows and screens open that name no root view. */
export const meantRoot = () => working ?? currentRoot();

export const isCurrentRoot = (root: symbol | undefined) => root === currentRoot();

/** Runs at once, or when the user comes back to the root view; never when that has closed. */
export function whenCurrent(root: symbol | undefined, run: () => void) {
  if (isCurrentRoot(root)) return run();
  const stop = subscribeToOverlays(() => {
    const isOpen = roots.some((other) => other === root);
    if (isOpen && !isCurrentRoot(root)) return;
    stop();
    if (isOpen) run();
  });
}

/** Whether nothing of the system lies below: a toast would go with this root view. */
export const isOnlyRoot = () => roots.length === 1;

export function touchRoot(root: symbol) {
  if (roots.at(-1) !== root) roots = [...roots.filter((other) => other !== root), root];
}

export function closeRoot(root: symbol) {
  roots = roots.filter((other) => other !== root);
  const remaining = entries.filter((entry) => entry.root !== root || entry.layer === 'toast');
  setEntries(remaining.map((entry) => (entry.root === root ? { ...entry, root: roots.at(-1) } : entry)));
}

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
