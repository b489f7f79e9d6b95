/** The open root views; the one mounted or touched last, the current one, stands at the end. */
let roots: readonly symbol[] = [];
const listeners = new Set<() => void>();

export const openRoot = (root: symbol) => setRoots([...roots, root]);
export const closeRoot = (root: symbol) => setRoots(without(root));
export const touchRoot = (root: symbol) => isCurrentRoot(root) || setRoots([...without(root), root]);

export const currentRoot = () => roots.at(-1);
export const isCurrentRoot = (root: symbol | undefined) => root === currentRoot();
export const isOpenRoot = (root: symbol | undefined) => root !== undefined && roots.includes(root);

/** Tells when another root view has become the current one, or one has closed, until the returned function is called. */
export function subscribeToRoots(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** Runs at once, or when the user comes back to the root view; never when that has closed. */
export function whenCurrent(root: symbol | undefined, run: () => void) {
  if (isCurrentRoot(root)) return run();
  const stop = subscribeToRoots(() => {
    if (isOpenRoot(root) && !isCurrentRoot(root)) return;
    stop();
    if (isOpenRoot(root)) run();
  });
}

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

const without = (root: symbol) => roots.filter((other) => other !== root);

function setRoots(next: readonly symbol[]) {
  roots = next;
  for (const listener of listeners) listener();
}
