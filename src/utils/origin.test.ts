import { expect, test } from 'vitest';
import { settings } from '#/settings';
import { isOwnPage } from './origin';

const own = settings.siteUrl.brand1.prod;

test.each([
  ['a page of the site', `${own}/notice/signature`, true],
  ['the site itself', own, true],
  ['its first page with a question', `${own}?from=app`, true],
  ['a host in capitals', own.toUpperCase(), true],
  ['a longer host', `${own}.example/`, false],
  ['a longer port', `${own}1/`, false],
  ['another port', 'http://localhost:8082/', false],
  ['no port', 'http://localhost/', false],
  ['another scheme', own.replace('http:', 'https:'), false],
  ['the own host as a user of another', `${own}@example.com/`, false],
  ['the same behind a backslash, which some readers take for the end of the host', `${own}\\@example.com/`, false],
  ['the own address in a path', `http://example.com/${own}`, false],
  ['a script', `javascript://${own.slice(7)}/%0aalert(1)`, false],
  ['the origin of a page without one', 'null', false],
  ['no address', '', false],
])('whether an address is one of our own pages: %s', (_, address, expected) => {
  expect(isOwnPage(address)).toBe(expected);
});
