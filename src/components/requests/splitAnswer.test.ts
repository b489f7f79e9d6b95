import { expect, test } from 'vitest';
import { nextPage } from './nextPage';
import { nextPartOf, splitAnswer } from './splitAnswer';

test('rows from one large response are divided into pages, and the list goes on unless fewer rows came than requested', () => {
  const pagesOf = (asked: number) => {
    const first = splitAnswer({ rows: ['a', 'b', 'c', 'd', 'e'], next: 'x' }, 2, asked);
    const pages = [first];
    for (let page = nextPartOf(first); page; page = nextPartOf(page)) pages.push(page);
    return pages;
  };
  expect(pagesOf(5).map(({ rows }) => rows.join(''))).toEqual(['ab', 'cd', 'e']);
  const next = (asked: number) => nextPage(({ cursor = '-1' }) => [cursor], 2, pagesOf(asked))?.args;
  expect(next(5)).toEqual(['x']);
  expect(next(6)).toBeUndefined();
});
