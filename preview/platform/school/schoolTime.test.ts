import { afterEach, expect, test, vi } from 'vitest';
import { moment } from '../core/calendar.ts';
import { createWorlds, type World } from '../core/world.ts';
import '../index.ts';

/** The data of all features. */
const stores = vi.hoisted((): ((world: World) => unknown)[] => []);
vi.mock(import('../core/world.ts'), async (load) => {
  const { perWorld, ...others } = await load();
  return {
    ...others,
    perWorld(make) {
      const store = perWorld(make);
      stores.push(store);
      return store;
    },
  };
});

afterEach(() => vi.useRealTimers());

/** The past times in some data, each with the names of the fields that lead to it. */
function timesIn(data: unknown, now: number, path: string[] = []): { path: string; time: number }[] {
  if (typeof data === 'object') {
    const fields = data instanceof Map ? [...data] : Object.entries(data ?? {});
    return fields.flatMap(([name, value]) => timesIn(value, now, Number(name) >= 0 ? path : [...path, String(name)]));
  }
  const isText = typeof data === 'string' && /^20\d\d-\d\d-\d\d \d\d:\d\d/.test(data);
  const time = isText ? moment(data).unix() : typeof data === 'number' ? data : 0;
  return time > now - 300 * 86_400 && time <= now ? [{ path: path.join('.'), time }] : [];
}

test.each([
  ['early in the morning', '2026-11-30 07:00'],
  ['at noon', '2026-11-30 12:00'],
  ['at night', '2026-11-30 00:30'],
  ['in the evening', '2026-11-30 23:50'],
  ['on a Sunday', '2026-11-29 08:00'],
  ['on New Year’s Day', '2027-01-01 00:00'],
])('in a school that begins %s, nothing has happened at night', (_, begin) => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const world = createWorlds({ main: 1, site: 2 }).named('begin');
  world.setTime(begin);
  // An order can only be paid for half an hour, so one of them is always new.
  const payable = world.now().subtract(5, 'minute').unix();
  const times = stores.flatMap((store, index) => timesIn(store(world), world.now().unix(), [String(index)]));
  expect(times.length).toBeGreaterThan(10_000);
  const atNight = times.flatMap(({ path, time }) => {
    const clock = moment(time).format('HH:mm:ss');
    const isDate = clock === '00:00:00' || clock === '23:59:59';
    return isDate || time === payable || (clock > '07' && clock < '22') ? [] : `${path} ${clock}`;
  });
  expect(atNight).toEqual([]);
});
