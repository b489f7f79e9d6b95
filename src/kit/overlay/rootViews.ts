/** The open root views. The last one is the current one: it was mounted or touched last. */
let roots: readonly symbol[] = [];
const listeners = new Set<() => void>();

export const openRoot = (root: symbol) => setRoots([...roots, root]);
export const closeRoot = (root: symbol) => setRoots(without(root));
export const setCurrentRoot = (root: symbol) => isCurrentRoot(root) || setRoots([...without(root), root]);

export const currentRoot = () => roots.at(-1);
export const isCurrentRoot = (root: symbol | undefined) => root === currentRoot();
export const isOpenRoot = (root: symbol | undefined) => root !== undefined && roots.includes(root);

/** Calls `listener` when a root view opens, closes or becomes the current one. Returns a function that stops this. */
export function subscribeToRoots(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/**
 * Calls `run` at once if the root view is the current one, otherwise when the user comes back to it. Never calls it if the root
 * view has closed.
 */
export function whenCurrent(root: symbol | undefined, run: () => void) {
  if (isCurrentRoot(root)) return run();
  const stop = subscribeToRoots(() => {
    if (isOpenRoot(root) && !isCurrentRoot(root)) return;
    stop();
    if (isOpenRoot(root)) run();
  });
}

/** The root view for which `inRoot` is running. */
let requestedRoot: symbol | undefined;

/** Runs `run` so that its overlays and navigation go to the given root view. If that has closed, they have no effect. */
export function inRoot(root: symbol | undefined, run: () => void) {
  requestedRoot = root;
  try {
    run();
  } finally {
    requestedRoot = undefined;
  }
}

/** The root view for overlays and navigation that don't name one. */
export const targetRoot = () => requestedRoot ?? currentRoot();

const without = (root: symbol) => roots.filter((other) => other !== root);

function setRoots(next: readonly symbol[]) {
  roots = next;
  for (const listener of listeners) listener();
}
