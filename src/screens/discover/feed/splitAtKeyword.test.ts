/*
 * Runs a table of titles, keywords and expected parts through splitAtKeyword.
 */
import { expect, test } from 'vitest';
import { splitAtKeyword } from './splitAtKeyword';

// In the last row the keyword is at 45, so the title is cut at 45 - 30 = 15.
test.each([
  ['一起读ABC绘本', 'abc', ['一起读', 'ABC', '绘本']],
  ['读书读书', '读', ['', '读', '书', '读', '书']],
  ['1+1=2（加法）', '1+1', ['', '1+1', '=2（加法）']],
  ['没有这个词', '书', ['没有这个词']],
  ['标题', undefined, ['标题']],
  [undefined, '书', [undefined]],
  [`${'前'.repeat(45)}书`, '书', ['前'.repeat(30), '书', '']],
])('the title "%s" is split around the keyword "%s"', (title, keyword, parts) => {
  expect(splitAtKeyword(title, keyword)).toEqual(parts);
});
