import { createRequire } from 'node:module';
import { expect, test, vi } from 'vitest';
import { attendanceSvg } from './attendanceSvg';

const brand = { isToviBaby: false };
vi.mock('#/utils/build', () => ({
  get isToviBaby() {
    return brand.isToviBaby;
  },
}));
const { commonImages } = await import('./images/common');

// A bundle gives a picture its number, a test its file.
createRequire(import.meta.url).extensions['.png'] = (picture, file) => {
  picture.exports = file;
};

test('brand 2 has teal versions of sixteen pictures', () => {
  const before = { ...commonImages };
  brand.isToviBaby = true;
  const names = Object.keys(before) as (keyof typeof before)[];
  const changed = names.filter((name) => commonImages[name] !== before[name]);
  expect(names).toHaveLength(95);
  expect(new Set(Object.values(before)).size).toBe(95);
  expect(changed).toHaveLength(16);
  expect(changed.map((name) => commonImages[name])).toEqual(changed.map(() => expect.stringMatching(/Green\.png$/)));
  expect(commonImages.leftArrowYellowIcon).toBe(commonImages.leftArrowBuleIcon);
  expect(commonImages.smallCheckedYellowIcon).toMatch(/\/common\/smallCheckedGreen\.png$/);
});

test('the attendance tabs are grey, and blue, yellow or teal when chosen', () => {
  const drawings = attendanceSvg();
  expect(Object.keys(drawings)).toHaveLength(17);
  expect(new Set(Object.values(drawings)).size).toBe(17);
  expect(drawings.attendanceCheckin).toContain('#BBBBBD');
  expect(drawings.attendanceCheckinAct).toMatch(/#31C5FF.*#4E78FF/);
  expect(drawings.attendanceCheckInActYellow).toMatch(/#FDDF5D.*#FFCA2C/);
  expect(drawings.attendanceChekinActGreen).toContain('#17C5A6');
});
