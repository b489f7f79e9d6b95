import { expect, test } from 'vitest';
import { isDetailNearBottom } from './nearBottom';

test.each([
  [{ offsetY: 1179 }, 0, false],
  [{ offsetY: 1180 }, 0, true],
  [{ contentHeight: 2150, bottomInset: 150, offsetY: 1029 }, 150, false],
  [{ contentHeight: 2150, bottomInset: 150, offsetY: 1030 }, 150, true],
  [{ contentHeight: 700, offsetY: -50 }, 0, true],
  [{ viewportHeight: 0, offsetY: 5000 }, 0, false],
  [{ offsetY: Number.NaN }, 0, false],
])('a page 2000 high in a view of 800, with %o and an ad of %i, is near its end: %s', (measures, adHeight, isNear) => {
  const page = { contentHeight: 2000, viewportHeight: 800, offsetY: 0 };
  expect(isDetailNearBottom({ ...page, ...measures }, adHeight)).toBe(isNear);
});
