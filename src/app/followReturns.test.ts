import { DeviceEventEmitter } from 'react-native';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { readHostAccount } from '#/services/hostAccount';
import { followReturns } from './followReturns';

vi.mock('#/services/hostAccount', () => ({ readHostAccount: vi.fn() }));
vi.mock('./initUserInfo', () => ({ prepareAccount: vi.fn() }));

const HOUR = 3_600_000;
let returns: boolean[] = [];

beforeAll(() => {
  followReturns();
  DeviceEventEmitter.addListener('user_has_returned', (isFromPage: boolean) => {
    returns.push(isFromPage);
  });
});
beforeEach(() => {
  vi.useFakeTimers();
  vi.mocked(readHostAccount).mockResolvedValue();
  returns = [];
});
afterEach(() => vi.useRealTimers());

/** Replays changes of the app's state ("background"), the host's event ("host") and pauses (a number, in ms), in this order. */
async function replay(steps: (string | number)[]) {
  for (const step of steps)
    if (typeof step === 'number') await vi.advanceTimersByTimeAsync(step);
    else if (step === 'host') DeviceEventEmitter.emit('activity_on_resume');
    else DeviceEventEmitter.emit('appStateDidChange', step);
  await vi.advanceTimersByTimeAsync(1000);
}

test.each([
  ['a phone that was locked', ['inactive', 'background', HOUR, 'active'], [false]],
  ['a page of the host on an iPhone', ['host'], [true]],
  ['a page of the host on Android', ['background', 9000, 'host', 'active'], [true]],
  ['the same, with the last two events in the other order', ['background', 9000, 'active', 20, 'host'], [true]],
  ['a dialog of the system', ['inactive', 9000, 'active'], []],
  ['a page that opens above another on Android', ['background', 300, 'active'], []],
])('only a real return of the user is reported, and only once: %s', async (_, steps, expected) => {
  await replay(steps);
  expect(returns).toEqual(expected);
});

test('if the host answers late, a return is reported without it, and again after the answer', async () => {
  const answer = Promise.withResolvers<void>();
  vi.mocked(readHostAccount).mockReturnValue(answer.promise);
  await replay(['host', 3000]);
  expect(returns).toHaveLength(1);
  answer.resolve();
  await replay([]);
  expect(returns).toHaveLength(2);
});
