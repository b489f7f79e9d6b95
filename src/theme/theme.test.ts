import { expect, test } from 'vitest';
import { lightTheme } from './appTheme';
import { columnWidth, px, scaleSize, unitWidth } from './metrics';
import { choosePalette } from './palette';
import { readableColor } from './readableColor';

test.each([
  { isTeacher: true, isToviBaby: false, primaryColor: '#4E78FF', textColor: '#fff', lightBgTextColor: '#fff' },
  { isTeacher: false, isToviBaby: false, primaryColor: '#FFCA2C', textColor: '#333', lightBgTextColor: '#333' },
  { isTeacher: true, isToviBaby: true, primaryColor: '#17C5A6', textColor: '#fff', lightBgTextColor: '#333' },
  { isTeacher: false, isToviBaby: true, primaryColor: '#17C5A6', textColor: '#fff', lightBgTextColor: '#333' },
])('the palette depends on the brand first, then on the role: %o', ({ isTeacher, isToviBaby, ...colors }) => {
  expect(choosePalette({ isTeacher, isToviBaby })).toMatchObject(colors);
});

test('the app’s colours and text styles override those of the kit', () => {
  expect(lightTheme.colors).toMatchObject({ primary200: '#FFCA2C', func600: '#FF6767', text: '#333333' });
  expect(lightTheme.textVariants.p1).toEqual({ fontSize: 15, lineHeight: 22 });
});

test('sizes on a window of 375 by 667', () => {
  expect([unitWidth, px(16), px(0.4), scaleSize(10)]).toEqual([0.5, 16, 1, 6]);
});

test('all columns of a row fit on one line, despite the rounding errors of phones', () => {
  const toFloat = Math.fround;
  const hasRoom = (columns: number, line: number) => {
    const width = toFloat(toFloat(toFloat(Number.parseFloat(columnWidth(columns))) * line) * toFloat(0.01));
    let taken = 0;
    for (let column = 0; column < columns; column++) taken = toFloat(taken + width);
    return taken <= line;
  };
  const lines = [2, 2.625, 2.75, 3].flatMap((density) =>
    Array.from({ length: 1000 }, (_, more) => toFloat((320 + more) / density)),
  );
  const overflowing = [2, 3, 4, 5, 6, 7, 8, 10].filter((columns) => !lines.every((line) => hasRoom(columns, line)));
  expect(overflowing).toEqual([]);
});

test('a colour is darkened for text only as much as readability requires', () => {
  expect(['#FFB24F', '#17C5A7', '#4E78FF', '#7D7D7D'].map(readableColor)).toEqual([
    '#A87534',
    '#11917B',
    '#4E78FF',
    '#7D7D7D',
  ]);
});
