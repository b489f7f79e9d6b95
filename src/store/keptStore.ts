import { createStore, useStore } from 'zustand';
import { type Owner, ownerKey, ownStorage } from './ownStorage';
import { userStore } from './userStore';

type Change<State> = Partial<State> | ((state: State) => Partial<State>);

/** Changes the state at once, and returns whether the device has taken it. */
type Keep<State> = (change: Change<State>) => Promise<boolean>;

type Start<State> = (keep: Keep<State>, get: () => State) => State;

/**
 * A store that outlives the app. Each user of the device has a state of their own: a component that reads the store gets
 * that of its page's user, whoever is signed in by now; `getState` and the others mean the one who is.
 *
 * Phones hold what older versions have kept: a state that changes its shape gets a new name, or reads the old one, too.
 */
export function keptStore<State extends object>(name: string, start: Start<State>) {
  const states = new Map<string, ReturnType<typeof openState<State>>>();
  const stateOf = (owner: Owner) => {
    const key = ownerKey(owner);
    const state = states.get(key) ?? openState(name, owner, start);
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
    /** Resolves once what this user has kept is there; rejects when it can't be read. */
    readBack: () => current().reading,
  });
}

/** What one user keeps under a name. */
function openState<State extends object>(name: string, owner: Owner, start: Start<State>) {
  const storage = ownStorage(owner);
  const store = createStore<State>()((_, get) => start(keep, get));
  /** What has been changed before the kept state was there; it is then changed in that. */
  let early: Change<State>[] | undefined = [];

  async function read() {
    try {
      const text = await storage.getItem(name);
      store.setState({ ...store.getInitialState(), ...JSON.parse(text ?? '{}').state }, true);
      for (const change of early ?? []) store.setState(change);
    } finally {
      early = undefined;
    }
  }

  async function keep(change: Change<State>): Promise<boolean> {
    store.setState(change);
    early?.push(change);
    await reading.catch(() => {});
    return storage.setItem(name, JSON.stringify({ state: store.getState() })).then(
      () => true,
      () => false,
    );
  }

  const reading = read();
  reading.catch(() => {}); // those who wait hear of it
  return { store, keep, reading };
}
