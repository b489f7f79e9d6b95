import { expect, test, vi } from 'vitest';
import { stayAwake } from './stayAwake';

/** Behaves like Android: each page has its own window, but the reasons to stay awake are counted for all pages together. */
const phone = vi.hoisted(() => {
  const tasks = new Set<string>();
  const state = { hasPage: true, isAwake: false };
  const change = (isOn: boolean) => async (task: string) => {
    if (!state.hasPage) throw new Error('The current activity is no longer available');
    if (isOn ? tasks.size === 0 : tasks.size === 1 && tasks.has(task)) state.isAwake = isOn;
    if (isOn) tasks.add(task);
    else tasks.delete(task);
  };
  return { state, activateKeepAwakeAsync: change(true), deactivateKeepAwake: change(false) };
});
vi.mock('expo-keep-awake', () => phone);

test('the phone stays awake until all tasks have ended, and does so again after a page was closed during a task', () => {
  const { state } = phone;
  const [endFilm, endVoice] = [stayAwake(), stayAwake()];
  endFilm();
  endFilm();
  expect(state.isAwake).toBe(true);

  Object.assign(state, { hasPage: false, isAwake: false }); // the user has closed the page
  endVoice();
  state.hasPage = true;
  const end = stayAwake();
  expect(state.isAwake).toBe(true);
  end();
  expect(state.isAwake).toBe(false);
});
