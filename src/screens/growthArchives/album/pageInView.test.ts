/*
 * Checks the two pure functions behind the album's edit button and tip. The table runs each kind
 * of page against three roles, and the last test follows one page through successive messages.
 */
import { describe, expect, test } from 'vitest';
import { noPage, readPage, ruleOf } from './pageInView';

const users = { parent: { userRole: 1 }, principal: { userRole: 2 }, teacher: { userRole: 3 } };

describe('who may change a page', () => {
  test.each([
    ['the cover', { tmpType: 9 }, []],
    ['the school', { tmpType: 1 }, ['principal']],
    ['the principal', { tmpType: 10 }, ['principal']],
    ['the teachers', { tmpType: 2 }, ['principal', 'teacher']],
    ['the family', { tmpType: 4 }, ['parent', 'principal', 'teacher']],
    ['the report', { tmpType: 7 }, ['principal', 'teacher']],
    ['a theme’s title', { tmpType: 8, editType: 2, themeId: '31' }, ['principal', 'teacher']],
    ['teachers’ records', { tmpType: 8, editType: 1, themeId: 31 }, ['principal', 'teacher']],
    ['parents’ records', { tmpType: 8, editType: 2, themeId: 31 }, ['parent', 'principal', 'teacher']],
    ['the photo wall', { tmpType: 11 }, ['principal', 'teacher']],
  ])('%s', (_, page, allowed) => {
    // A row names only the values that matter to its rule; `noPage` fills in the rest.
    const { mayEdit } = ruleOf({ ...noPage, ...page });
    // The names come out in the order of `users`, so each expected list must keep that order too.
    expect(Object.entries(users).flatMap(([name, user]) => (mayEdit(user) ? [name] : []))).toEqual(allowed);
  });
});

test('a message without a record clears the record, but other values that it lacks stay the same', () => {
  const records = readPage({ tmpType: 8, editType: 2, themeId: 31, recordId: [7, 8] }, noPage);
  expect(records).toEqual({ tmpType: 8, editType: 2, themeId: 31, recordId: [7, 8] });
  // 0 and an empty string count as missing, so `editType` stays 2 and `themeId` stays 31.
  expect(readPage({ tmpType: 4, editType: 0, themeId: '' }, records)).toEqual({
    ...records,
    tmpType: 4,
    recordId: undefined,
  });
  // `Number({})` is NaN, which is falsy, so `tmpType` stays 8.
  expect(readPage({ tmpType: {}, recordId: '' }, records)).toEqual({ ...records, recordId: undefined });
});
