/*
 * Tests that paging loses no character of a text, and that an empty text still gets a page.
 */
import { expect, test } from 'vitest';
import { linesOf, textOnPages } from './textOnPages.ts';

test('a text goes on from page to page, and none of it is lost', () => {
  // The first paragraph fills five lines, the blank line is the sixth and the last words are the
  // seventh.
  const text = `${'今天看见了三颗星星。'.repeat(10)}\n\n晚安🌙`;
  const pages = textOnPages(text, 24, 3);
  expect(pages.map((page) => linesOf(page, 24).length)).toEqual([3, 3, 1]);
  expect(pages.join('')).toBe(text);
  expect(textOnPages('', 24, 3)).toEqual(['']);
});
