import { expect, test } from 'vitest';
import { lightTheme } from './appTheme';
import { inkOf } from './inkOf';
import { px, scaleSize, unitWidth } from './metrics';
import { choosePalette } from './palette';

test.each([
  { isTeacher: true, isToviBaby: false, primaryColor: '#4E78FF', textColor: '#fff', lightBgTextColor: '#fff' },
  { isTeacher: false, isToviBaby: false, primaryColor: '#FFCA2C', textColor: '#333', lightBgTextColor: '#333' },
  { isTeacher: true, isToviBaby: true, primaryColor: '#17C5A6', textColor: '#fff', lightBgTextColor: '#333' },
  { isTeacher: false, isToviBaby: true, primaryColor: '#17C5A6', textColor: '#fff', lightBgTextColor: '#333' },
])('the brand decides the palette before the role: %o', ({ isTeacher, isToviBaby, ...colors }) => {
  expect(choosePalette({ isTeacher, isToviBaby })).toMatchObject(colors);
});

test('the palette lies over the colours of the kit, and texts over its texts', () => {
  expect(lightTheme.colors).toMatchObject({ primary200: '#FFCA2C', func600: '#FF6767', text: '#333333' });
  expect(lightTheme.textVariants.p1).toEqual({ fontSize: 15, lineHeight: 22 });
});

test('sizes on a window of 375 by 667', () => {
  expect([unitWidth, px(16), px(0.4), scaleSize(10)]).toEqual([0.5, 16, 1, 6]);
});

test('a colour is darkened for words only as far as it must be', () => {
  expect(['#FFB24F', '#17C5A7', '#4E78FF', '#7D7D7D'].map(inkOf)).toEqual(['#A87534', '#11917B', '#4E78FF', '#7D7D7D']);
});
