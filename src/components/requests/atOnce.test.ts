import { expect, test } from 'vitest';
import { divide, followerOf } from './atOnce';
import { nextPage } from './nextPage';

test('rows from one large response are divided into pages, and the list goes on unless fewer rows came than requested', () => {
  const pagesOf = (asked: number) => {
    const first = divide({ rows: ['a', 'b', 'c', 'd', 'e'], next: 'x' }, 2, asked);
    const pages = [first];
    for (let page = followerOf(first); page; page = followerOf(page)) pages.push(page);
    return pages;
  };
  expect(pagesOf(5).map(({ rows }) => rows.join(''))).toEqual(['ab', 'cd', 'e']);
  const next = (asked: number) => nextPage(({ cursor = '-1' }) => [cursor], 2, pagesOf(asked))?.args;
  expect(next(5)).toEqual(['x']);
  expect(next(6)).toBeUndefined();
});
