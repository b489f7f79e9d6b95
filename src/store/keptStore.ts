import { create } from 'zustand';
import { currentOwner, ownStorage } from './ownStorage';
import { userStore } from './userStore';

type Change<State> = Partial<State> | ((state: State) => Partial<State>);

/** Changes the state at once, and answers whether the device has taken it. */
type Keep<State> = (change: Change<State>) => Promise<boolean>;

/** A store that outlives the app. Each user of the device has a state of their own: it changes with the account. */
export function keptStore<State extends object>(name: string, start: (keep: Keep<State>, get: () => State) => State) {
  const store = create<State>()((_, get) => start(keep, get));
  const put = store.setState;

  let owner: string;
  let reading: Promise<void>;
  /** What has been changed before the kept state was there; it is then changed in that. */
  let early: Change<State>[] | undefined;

  function begin() {
    owner = currentOwner();
    put(store.getInitialState(), true);
    reading = read();
    reading.catch(() => {}); // those who wait hear of it
  }

  async function read() {
    const changes: Change<State>[] = [];
    early = changes;
    try {
      const text = await ownStorage.getItem(name);
      if (early !== changes) return; // another user is there by now
      put({ ...store.getInitialState(), ...JSON.parse(text ?? '{}').state }, true);
      for (const change of changes) put(change);
    } finally {
      if (early === changes) early = undefined;
    }
  }

  async function keep(change: Change<State>): Promise<boolean> {
    const readBefore = reading;
    put(change);
    early?.push(change);
    await readBefore.catch(() => {});
    if (reading !== readBefore) return false; // another user is there by now
    return ownStorage.setItem(name, JSON.stringify({ state: store.getState() })).then(
      () => true,
      () => false,
    );
  }

  begin();
  userStore.subscribe(() => {
    if (currentOwner() !== owner) begin();
  });
  return Object.assign(store, {
    setState: keep,
    /** Resolves once what this user has kept is there; rejects when it can't be read. */
    readBack: () => reading,
  });
}
