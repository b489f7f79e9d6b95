import { expect, test } from 'vitest';
import { normalizeDiscoverAdPolicy, type RawAdPolicy } from '#/services/discoverAds/policy';
import { insertDiscoverAds, isAd } from './insertDiscoverAds';

test.each<[string, RawAdPolicy, object]>([
  [
    'an empty rule gets the default values',
    {},
    { navId: '0', dailyTimes: 0, sessionLimit: 0, firstIndex: 3, interval: 3, positionId: 18 },
  ],
  [
    'the limit for the day is also the limit for the session if that has none',
    { dailyLimit: 10 },
    { dailyTimes: 10, sessionLimit: 10 },
  ],
  [
    'the number of ads that are left for the day counts, not the limit for the day',
    { remainingDaily: '5', dailyLimit: 10 },
    { dailyTimes: 5, sessionLimit: 10 },
  ],
  [
    'values that aren’t numbers are replaced',
    { firstIndex: 'x', interval: 'x', positionId: {} },
    { firstIndex: 3, interval: 0, positionId: 0 },
  ],
  ['the first ad comes after the second content at the earliest', { firstIndex: 0 }, { firstIndex: 2 }],
  ['an older name of a field is read, too', { version: 'v2', navId: 7 }, { policyVersion: 'v2', navId: '7' }],
])('%s', (_, rule, policy) => {
  expect(normalizeDiscoverAdPolicy(rule)).toMatchObject(policy);
  expect(normalizeDiscoverAdPolicy(normalizeDiscoverAdPolicy(rule))).toEqual(normalizeDiscoverAdPolicy(rule));
});

/** After which contents of a page ads are placed, counted from 1. */
function adPositions(page: number, rule: RawAdPolicy, sessionInsertedCount = 0) {
  const content = Array.from({ length: 20 }, (_, index) => ({ position: index + 1 }));
  const policy = normalizeDiscoverAdPolicy({ firstIndex: 3, interval: 3, dailyTimes: 99, ...rule });
  const { items, insertedCount } = insertDiscoverAds({
    ...{ content, page, pageSize: 20, policy, sessionId: 's', sessionInsertedCount },
  });
  const positions = items.flatMap((item, index) =>
    isAd(item) ? [(items[index - 1] as { position: number }).position] : [],
  );
  expect(insertedCount).toBe(positions.length);
  return positions;
}

test('ads keep their interval from one page to the next, and stop at the limits for the day and the session', () => {
  expect(adPositions(1, {})).toEqual([3, 6, 9, 12, 15, 18]);
  expect(adPositions(2, {})).toEqual([1, 4, 7, 10, 13, 16, 19]);
  expect(adPositions(1, { dailyTimes: 2 })).toEqual([3, 6]);
  expect(adPositions(2, { sessionLimit: 4 }, 3)).toEqual([1]);
  expect(adPositions(1, { interval: 0 })).toEqual([]);
  expect(adPositions(0, {})).toEqual([]);
});
