import { expect, test } from 'vitest';
import { settings } from '#/settings';
import { linksOfHtml, linksOfPage } from './webLinks';

const own = `${settings.siteUrl.brand1.prod}/form/submit`;
const foreign = 'https://elsewhere.example/';

test.each([
  ['an own page', own, [own, 'tel:110', 'app://pay'], ['here', 'outside', 'outside']],
  ['a foreign page', foreign, [own, 'tel:110', 'app://pay', 'file:///x'], ['here', 'nowhere', 'nowhere', 'nowhere']],
  ['a foreign page that follows an own one', own, [foreign, own, 'tel:110'], ['here', 'here', 'nowhere']],
])('where links lead on %s', (_, start, wishes, ways) => {
  const leadsTo = linksOfPage(start);
  expect(wishes.map((url) => leadsTo({ url }))).toEqual(ways);
});

test('a link in a frame can’t open another app, but the page around the frame still can', () => {
  const leadsTo = linksOfPage(own);
  expect(leadsTo({ url: foreign, isTopFrame: false })).toBe('here');
  expect(leadsTo({ url: 'tel:110', isTopFrame: false })).toBe('nowhere');
  expect(leadsTo({ url: 'tel:110', isTopFrame: true })).toBe('outside');
});

test.each([
  ['about:blank', 'here'],
  ['https://elsewhere.example/', 'outside'],
  ['tel:110', 'outside'],
  ['app://pay', 'nowhere'],
  ['file:///x', 'nowhere'],
])('a link in HTML from outside: %s', (url, way) => {
  expect(linksOfHtml({ url })).toBe(way);
});
