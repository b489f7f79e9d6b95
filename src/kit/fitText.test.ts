import { expect, test } from 'vitest';
import { fitText, isPinyin } from './fitText';

test.each([
  ['at the end', '一二三', '一二三四五', 4, '一二三四'],
  ['in the middle, where the text after it stays', '一二三', '一新的二三', 4, '一新二三'],
  ['in place of selected text', '一二三四', '一新的词四', 4, '一新的四'],
  ['at a full field', '一一一', '一一一一', 3, '一一一'],
  ['an emoji, of which only half would fit', '一二', '一二😀', 3, '一二'],
])('a text that is too long loses only characters that were just inserted: %s', (_, before, after, limit, fitting) => {
  expect(fitText(before, after, limit)).toBe(fitting);
});

test('new letters count as unfinished pinyin, new Chinese characters and digits don’t', () => {
  expect(isPinyin('一二h', '一二hua ban')).toBe(true);
  expect(isPinyin('一二', 'hua一二')).toBe(true);
  expect(isPinyin('一二hua', '一二花ban')).toBe(true);
  expect(isPinyin('一二', '一二花')).toBe(false);
  expect(isPinyin('一二', '一二3')).toBe(false);
});
