import { createStore, useStore } from 'zustand';
import { withTimeout } from '#/utils/withTimeout';
import { type Owner, ownerKey, userStorage } from './userStorage';
import { userStore } from './userStore';

type Change<State> = Partial<State> | ((state: State) => Partial<State>);

/** How long to wait for the device's storage, in ms, where the user is waiting, too. On some phones it never answers. */
const STORAGE_TIME = 3000;

/** Changes the state at once, and resolves with whether the device could store it in time. */
type Keep<State> = (change: Change<State>) => Promise<boolean>;

type Start<State> = (keep: Keep<State>, get: () => State) => State;
type Restore<State> = (stored: Partial<State>) => Partial<State>;

/**
 * Makes a store that is saved on the device. Each user has a state of their own. A component that reads the store gets the
 * state of the user for whom its page was opened, even if another user has signed in since; `getState` and the other methods
 * use the signed-in user's.
 *
 * Phones still have the states that older versions of the app have saved. If the format of a state changes, give the store a
 * new name, or let `restore` read the old format, too. It gets the stored state, and returns what the app starts with.
 */
export function persistedStore<State extends object>(name: string, start: Start<State>, restore?: Restore<State>) {
  const states = new Map<string, ReturnType<typeof openState<State>>>();
  const stateOf = (owner: Owner) => {
    const key = ownerKey(owner);
    const state = states.get(key) ?? openState(name, owner, start, restore);
    states.set(key, state);
    return state;
  };
  const current = () => stateOf(userStore.getState());

  // biome-ignore lint/correctness/noComponentHookFactories: each store is made once, when its module is evaluated
  function useOwnState<Part = State>(select = (state: State) => state as unknown as Part): Part {
    return useStore(stateOf(userStore()).store, select);
  }
  return Object.assign(useOwnState, {
    getState: () => current().store.getState(),
    setState: (change: Change<State>) => current().keep(change),
    subscribe: (listener: (state: State, before: State) => void) => current().store.subscribe(listener),
    /** Resolves once the user's stored state has been loaded, however late; rejects if it can't be read. */
    whenLoaded: () => current().reading,
    /** Whether the user's stored state has been loaded. False if it can't be read in time. */
    hasLoaded: () => current().isInTime(current().reading),
  });
}

/** The state of one user in the store `name`. */
function openState<State extends object>(
  name: string,
  owner: Owner,
  start: Start<State>,
  restore: Restore<State> = (stored) => stored,
) {
  const storage = userStorage(owner);
  const store = createStore<State>()((_, get) => start(keep, get));
  /** Changes made before the stored state was loaded. They are then applied to it. */
  let early: Change<State>[] | undefined = [];
  const openedAt = performance.now();

  async function read() {
    try {
      const text = await storage.getItem(name);
      const stored = restore(JSON.parse(text ?? '{}').state ?? {});
      store.setState({ ...store.getInitialState(), ...stored }, true);
      for (const change of early ?? []) store.setState(change);
    } finally {
      early = undefined;
    }
  }

  async function write() {
    await reading.catch(() => {}); // however late: writing earlier would destroy what hasn't been read yet
    await storage.setItem(name, JSON.stringify({ state: store.getState() }));
  }

  async function keep(change: Change<State>): Promise<boolean> {
    store.setState(change);
    early?.push(change);
    return isInTime(write());
  }

  /** Whether the storage finishes some work in time. If it has never answered at all, nobody waits for it a second time. */
  function isInTime(work: Promise<unknown>) {
    const isSilent = early !== undefined && performance.now() - openedAt >= STORAGE_TIME;
    return withTimeout(isSilent ? 0 : STORAGE_TIME, work).then(
      () => true,
      () => false,
    );
  }

  const reading = read();
  reading.catch(() => {}); // callers that await `reading` get the error
  return { store, keep, reading, isInTime };
}
