import { beforeEach, expect, it, vi } from 'vitest';
import type { NoticeDraft } from './useNoticeStore';

// The device's storage, which outlives a launch.
const kept = vi.hoisted(() => new Map<string, string>());
vi.mock('@react-native-async-storage/async-storage', () => ({
  default: {
    getItem: async (key: string) => {
      const value = kept.get(key) ?? null;
      await new Promise((done) => setTimeout(done, 10)); // reading takes some time on a phone
      return value;
    },
    setItem: async (key: string, value: string) => void kept.set(key, value),
  },
}));

beforeEach(() => kept.clear());

const draft = (draftId: string, title = draftId) => ({ draftId, title }) as NoticeDraft;

/** A new launch. Returns before the store has loaded its stored state. */
async function launch() {
  vi.resetModules();
  (await import('./userStore')).userStore.setState({ instId: '1', userId: '7' });
  const { useNoticeStore } = await import('./useNoticeStore');
  return {
    ...useNoticeStore.getState(),
    titles: () => useNoticeStore.getState().draftList.map(({ title }) => title),
    whenLoaded: useNoticeStore.whenLoaded,
  };
}

it('keeps drafts across launches, and a changed draft keeps its place in the list', async () => {
  const first = await launch();
  await first.whenLoaded();
  for (const one of ['a', 'b', 'c']) first.addDraftItem(draft(one));
  first.addDraftItem(draft('b', 'b2'));
  first.removeDraftItem('a');
  first.removeDraftItem('unknown');
  expect(first.titles()).toEqual(['c', 'b2']);

  const second = await launch();
  await second.whenLoaded();
  expect(second.titles()).toEqual(['c', 'b2']);
});

it('keeps the stored drafts if new ones are saved before the stored ones are loaded', async () => {
  const first = await launch();
  await first.whenLoaded();
  first.addDraftItem(draft('old'));

  const second = await launch();
  second.addDraftItem(draft('newer'));
  second.addDraftItem(draft('newest'));
  await second.whenLoaded();
  expect(second.titles()).toEqual(['newest', 'newer', 'old']);

  const third = await launch();
  await third.whenLoaded();
  expect(third.titles()).toEqual(['newest', 'newer', 'old']);
});
