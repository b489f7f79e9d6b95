import { expect, test } from 'vitest';
import { type Signature, unsigned, withoutPending, withPicture, withStroke } from './signature';

const picture = (url: string) => (signature: Signature) => withPicture(signature, url);

test.each([
  ['waits for the last stroke', [withStroke, withStroke, picture('1')], { url: '1', pending: 1, isIncomplete: false }],
  ['is complete', [withStroke, withStroke, picture('1'), picture('2')], { url: '2', pending: 0, isIncomplete: false }],
  [
    'contains a stroke whose own picture was lost',
    [withStroke, picture(''), withStroke, picture('2')],
    { url: '2', pending: 0, isIncomplete: false },
  ],
  [
    'lacks the last stroke',
    [withStroke, picture('1'), withStroke, picture('')],
    { url: '1', pending: 0, isIncomplete: true },
  ],
  ['was cleared', [withStroke, picture('1'), picture('')], { url: '1', pending: 0, isIncomplete: false }],
  ['came late', [withStroke, withStroke, withoutPending, picture('1')], { url: '1', pending: 0, isIncomplete: true }],
  ['comes from a page that doesn’t report strokes', [picture('1')], { url: '1', pending: 0, isIncomplete: false }],
])('the picture and the state of a signature that %s', (_, changes, signature) => {
  expect(changes.reduce((before, change) => change(before), unsigned)).toEqual(signature);
});
