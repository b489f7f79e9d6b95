import { expect, test } from 'vitest';
import { nextPage } from './nextPage';
import { nextPartOf, splitAnswer } from './splitAnswer';

test('rows from one large response are divided into pages, and the list goes on after a short last one', () => {
  const first = splitAnswer({ rows: ['a', 'b', 'c', 'd', 'e'], next: 'x' }, 2);
  const pages = [first];
  for (let page = nextPartOf(first); page; page = nextPartOf(page)) pages.push(page);
  expect(pages.map(({ rows }) => rows.join(''))).toEqual(['ab', 'cd', 'e']);
  expect(nextPage(({ cursor = '-1' }) => [cursor], 2, pages)?.args).toEqual(['x']);
});
