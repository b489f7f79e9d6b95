import { expect, it } from 'vitest';
import { extractTextFromHTML } from './extractTextFromHTML';

it('removes the tags of an HTML text, and cuts it after 200 characters', () => {
  expect(extractTextFromHTML('<p class="a">大家&nbsp;<b>一起</b></p>\n<p>3 &lt; 5</p>')).toBe('大家 一起 3 < 5');
  expect(extractTextFromHTML('读\n\n书')).toBe('读 书');
  expect(extractTextFromHTML('字'.repeat(200))).toBe('字'.repeat(200));
  expect(extractTextFromHTML('字'.repeat(201))).toBe(`${'字'.repeat(200)}...`);
  expect(extractTextFromHTML(null)).toBe('');
});
