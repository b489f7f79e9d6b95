/*
 * Checks which packages each purpose of the page offers, and how minimum months and discounts turn
 * into years and prices. All cases of the table draw on the same five packages, of which the first
 * and the last are not on sale.
 */
import { expect, test } from 'vitest';
import { leastYears, offersFor, openTypes, yearlyPrice, yearOptions } from './packages';

const one = (packageId: number, passageNum: number, display = 1) => ({ packageId, passageNum, display });
const packages = [one(1, 4, 0), one(2, 8), one(3, 16), one(4, 32), one(5, 64, 0)];
/**
 * The id is text here but a number in the list, so the renewal finds its package only because
 * `offersFor` compares both as strings.
 */
const own = { packageId: '3', packageName: '', passageNum: 16 };

test.each([
  ['opening offers all that is on sale', openTypes.open, undefined, [2, 3, 4]],
  ['a renewal is for the same package', openTypes.renewal, own, [3]],
  ['one that is no longer sold can’t be renewed', openTypes.renewal, { ...own, packageId: 1 }, []],
  ['an upgrade brings more cameras', openTypes.upgrade, own, [4]],
  ['the largest package has no upgrade', openTypes.upgrade, { ...own, passageNum: 32 }, []],
])('%s', (_, openType, own, offered) => {
  expect(offersFor(openType, packages, own).map(({ packageId }) => packageId)).toEqual(offered);
});

test('a package is sold by whole years, and costs its discount price where it has one', () => {
  // Months round up to whole years, so 18 / 12 = 1.5 gives 2, and 0 is raised to 1.
  expect([0, 1, 12, 18, 84].map((leastMonths) => leastYears({ leastMonths }))).toEqual([1, 1, 1, 2, 7]);
  expect(yearOptions([{ leastMonths: 12 }]).map(({ label }) => label)).toEqual(['1年', '2年', '3年', '4年', '5年']);
  expect(yearOptions([{ leastMonths: 12 }, { leastMonths: 84 }])).toHaveLength(7);
  expect([{ price: 5, discountPrice: 3 }, { price: 5, discountPrice: 0 }, { price: 5 }].map(yearlyPrice)).toEqual([
    3, 5, 5,
  ]);
});
