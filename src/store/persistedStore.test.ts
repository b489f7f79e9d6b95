import { beforeEach, expect, it, vi } from 'vitest';

const device = vi.hoisted(() => ({
  kept: new Map<string, string>(),
  isFull: false,
  /** Resolves when the storage answers. */
  answering: Promise.resolve(),
}));
vi.mock('@react-native-async-storage/async-storage', () => ({
  default: {
    async getItem(key: string) {
      const value = device.kept.get(key) ?? null;
      await device.answering;
      await new Promise((done) => setTimeout(done, 5)); // reading takes some time on a phone
      return value;
    },
    async setItem(key: string, value: string) {
      if (device.isFull) throw new Error('database or disk is full');
      device.kept.set(key, value);
    },
  },
}));

beforeEach(() => {
  device.kept.clear();
  device.isFull = false;
});

/** A new launch of the app. Returns before the store has loaded its stored state. */
async function launch(instId: string, userId: string) {
  vi.resetModules();
  const { userStore } = await import('./userStore');
  const { persistedStore } = await import('./persistedStore');
  // The host's records are stored field by field.
  const signIn = (school: string, user: string) => {
    userStore.getState().setInstId(school);
    userStore.getState().setUserId(user);
  };
  signIn(instId, userId);
  type Notes = { notes: string[]; add(note: string): Promise<boolean> };
  const store = persistedStore<Notes>('app-notes', (keep) => ({
    notes: [],
    add: (note) => keep(({ notes }) => ({ notes: [...notes, note] })),
  }));
  return {
    add: (note: string) => store.getState().add(note),
    notes: () => store.getState().notes,
    whenLoaded: store.whenLoaded,
    signIn,
    store,
  };
}

async function notesOf(instId: string, userId: string) {
  const { whenLoaded, notes } = await launch(instId, userId);
  await whenLoaded();
  return notes();
}

it('each user of each school sees only their own data', async () => {
  for (const [school, user] of [
    ['1', 'a'],
    ['1', 'b'],
    ['2', 'a'],
  ] as const)
    await (await launch(school, user)).add(`by ${user} of ${school}`);
  expect(await notesOf('1', 'a')).toEqual(['by a of 1']);
  expect(await notesOf('1', 'b')).toEqual(['by b of 1']);
  expect(await notesOf('2', 'a')).toEqual(['by a of 2']);
  expect([...device.kept.keys()].filter((key) => !key.startsWith('app-'))).toEqual([]);
});

it('stored data without an owner goes to the first user who signs in', async () => {
  device.kept.set('app-notes', '{"state":{"notes":["old"]},"version":0}');
  await (await launch('1', 'a')).add('new');
  expect(await notesOf('1', 'b')).toEqual([]);
  expect(await notesOf('1', 'a')).toEqual(['old', 'new']);
});

it('switches to the data of the new account while the app runs, and never mixes the data of two accounts', async () => {
  await (await launch('1', 'b')).add('b');
  const { add, notes, whenLoaded, signIn, store } = await launch('1', 'a');
  expect(await add('a')).toBe(true);
  const pageOfA = store.getState();
  signIn('1', 'b');
  expect(notes()).toEqual([]);
  const early = add('b2');
  expect(notes()).toEqual(['b2']);
  await whenLoaded();
  expect(notes()).toEqual(['b', 'b2']);
  expect(await early).toBe(true);

  // Changes by an open page, and changes in progress when the account changes, are stored for their own user.
  expect(await pageOfA.add('a2')).toBe(true);
  const late = add('late');
  signIn('2', 'a');
  expect(await late).toBe(true);
  expect(notes()).toEqual([]);
  signIn('1', 'a');
  expect(notes()).toEqual(['a', 'a2']);
  expect(await notesOf('1', 'a')).toEqual(['a', 'a2']);
  expect(await notesOf('1', 'b')).toEqual(['b', 'b2', 'late']);
});

it('reports a change that the device can’t store, and stores it together with the next one', async () => {
  const { add, notes } = await launch('1', 'a');
  await add('first');
  device.isFull = true;
  expect(await add('second')).toBe(false);
  expect(notes()).toEqual(['first', 'second']);
  expect(await notesOf('1', 'a')).toEqual(['first']);
  device.isFull = false;
  expect(await add('third')).toBe(true);
  expect(await notesOf('1', 'a')).toEqual(['first', 'second', 'third']);
});

it('waits only three seconds until a change is stored, and never overwrites what it hasn’t read', async () => {
  await (await launch('1', 'a')).add('stored');
  let answer = () => {};
  device.answering = new Promise((resolve) => {
    answer = resolve;
  });
  vi.useFakeTimers();
  const { add, notes, whenLoaded, store } = await launch('1', 'a');
  const early = add('early');
  await vi.advanceTimersByTimeAsync(3000);
  expect(await early).toBe(false);
  // Nobody waits a second time for a storage that has never answered.
  const answers = Promise.all([store.hasLoaded(), add('next')]);
  await vi.advanceTimersByTimeAsync(1);
  expect(await answers).toEqual([false, false]);
  expect(notes()).toEqual(['early', 'next']);
  expect(device.kept.get('app-notes')).toContain('["stored"]');

  vi.useRealTimers();
  answer();
  await whenLoaded();
  expect(await store.hasLoaded()).toBe(true);
  expect(notes()).toEqual(['stored', 'early', 'next']);
  await expect.poll(() => device.kept.get('app-notes')).toContain('next');
  expect(await notesOf('1', 'a')).toEqual(['stored', 'early', 'next']);
});
