import { expect, test } from 'vitest';
import { settings } from '#/settings';
import { createLinkPolicy, htmlLinkPolicy } from './webLinks';

const own = `${settings.siteUrl.brand1.prod}/form/submit`;
const foreign = 'https://elsewhere.example/';

test.each([
  ['an own page', own, [own, 'tel:110', 'app://pay'], ['here', 'outside', 'outside']],
  ['a foreign page', foreign, [own, 'tel:110', 'app://pay', 'file:///x'], ['here', 'nowhere', 'nowhere', 'nowhere']],
  ['a foreign page that was opened from an own one', own, [foreign, own, 'tel:110'], ['here', 'here', 'nowhere']],
])('where links lead on %s', (_, start, urls, targets) => {
  const targetOf = createLinkPolicy(start);
  expect(urls.map((url) => targetOf({ url }))).toEqual(targets);
});

test('a link in a frame can’t open another app, but the page around the frame still can', () => {
  const targetOf = createLinkPolicy(own);
  expect(targetOf({ url: foreign, isTopFrame: false })).toBe('here');
  expect(targetOf({ url: 'tel:110', isTopFrame: false })).toBe('nowhere');
  expect(targetOf({ url: 'tel:110', isTopFrame: true })).toBe('outside');
});

test.each([
  ['about:blank', 'here'],
  ['https://elsewhere.example/', 'outside'],
  ['tel:110', 'outside'],
  ['app://pay', 'nowhere'],
  ['file:///x', 'nowhere'],
])('a link in HTML from outside: %s', (url, target) => {
  expect(htmlLinkPolicy({ url })).toBe(target);
});
