import { expect, test, vi } from 'vitest';
import { storeLastUser } from './userStorage';

const kept = vi.hoisted(() => new Map<string, string>());
vi.mock('@react-native-async-storage/async-storage', () => ({
  default: {
    getItem: async (name: string) => kept.get(name) ?? null,
    setItem: async (name: string, text: string) => void kept.set(name, text),
  },
}));

test('storeLastUser tells whether the user is a different one than last time', async () => {
  const mother = { instId: '1', userId: '515' };
  const father = { instId: '1', userId: '516' };
  const isNew = [];
  for (const user of [mother, mother, father, mother]) isNew.push(await storeLastUser(user));
  expect(isNew).toEqual([true, false, true, true]);
});
