import { expect, test } from 'vitest';
import { normalizeDiscoverAdPolicy, type RawAdPolicy } from '#/services/discoverAds/policy';
import { insertDiscoverAds, isAd } from './insertDiscoverAds';

test.each<[string, RawAdPolicy, object]>([
  [
    'a rule that says nothing',
    {},
    { navId: '0', dailyTimes: 0, sessionLimit: 0, firstIndex: 3, interval: 3, positionId: 18 },
  ],
  ['a limit for the day holds for the session too', { dailyLimit: 10 }, { dailyTimes: 10, sessionLimit: 10 }],
  ['what is left of the day', { remainingDaily: '5', dailyLimit: 10 }, { dailyTimes: 5, sessionLimit: 10 }],
  [
    'numbers that are none',
    { firstIndex: 'x', interval: 'x', positionId: {} },
    { firstIndex: 3, interval: 0, positionId: 0 },
  ],
  ['the first content never stands alone', { firstIndex: 0 }, { firstIndex: 2 }],
  ['an older name', { version: 'v2', navId: 7 }, { policyVersion: 'v2', navId: '7' }],
])('%s', (_, rule, policy) => {
  expect(normalizeDiscoverAdPolicy(rule)).toMatchObject(policy);
  expect(normalizeDiscoverAdPolicy(normalizeDiscoverAdPolicy(rule))).toEqual(normalizeDiscoverAdPolicy(rule));
});

/** After which contents of a page ads are placed, counted from 1. */
function placesOf(page: number, rule: RawAdPolicy, sessionInsertedCount = 0) {
  const content = Array.from({ length: 20 }, (_, index) => ({ place: index + 1 }));
  const policy = normalizeDiscoverAdPolicy({ firstIndex: 3, interval: 3, dailyTimes: 99, ...rule });
  const { items, insertedCount } = insertDiscoverAds({
    ...{ content, page, pageSize: 20, policy, sessionId: 's', sessionInsertedCount },
  });
  const places = items.flatMap((item, index) => (isAd(item) ? [(items[index - 1] as { place: number }).place] : []));
  expect(insertedCount).toBe(places.length);
  return places;
}

test('ads keep their interval from one page to the next, and stop at the limits for the day and the session', () => {
  expect(placesOf(1, {})).toEqual([3, 6, 9, 12, 15, 18]);
  expect(placesOf(2, {})).toEqual([1, 4, 7, 10, 13, 16, 19]);
  expect(placesOf(1, { dailyTimes: 2 })).toEqual([3, 6]);
  expect(placesOf(2, { sessionLimit: 4 }, 3)).toEqual([1]);
  expect(placesOf(1, { interval: 0 })).toEqual([]);
  expect(placesOf(0, {})).toEqual([]);
});
