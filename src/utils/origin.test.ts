import { expect, test } from 'vitest';
import { settings } from '#/settings';
import { isOwnPage } from './origin';

const own = settings.siteUrl.brand1.prod;

test.each([
  ['a page of the site', `${own}/notice/signature`, true],
  ['the site itself', own, true],
  ['the site with a query', `${own}?from=app`, true],
  ['a host in capitals', own.toUpperCase(), true],
  ['a longer host', `${own}.example/`, false],
  ['a longer port', `${own}1/`, false],
  ['another port', 'http://localhost:8082/', false],
  ['no port', 'http://localhost/', false],
  ['another scheme', own.replace('http:', 'https:'), false],
  ['another host, with ours as its user name', `${own}@example.com/`, false],
  ['the same after a backslash, at which some programs end the host', `${own}\\@example.com/`, false],
  ['our address in the path of another site', `http://example.com/${own}`, false],
  ['a script', `javascript://${own.slice(7)}/%0aalert(1)`, false],
  ['"null", the origin of a page without an address', 'null', false],
  ['no address', '', false],
])('whether an address is one of our own pages: %s', (_, address, expected) => {
  expect(isOwnPage(address)).toBe(expected);
});
