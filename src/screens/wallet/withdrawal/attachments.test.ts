import { expect, test } from 'vitest';
import { attachmentsToSend, kindsFor, savedAttachments } from './attachments';

const none = { withdrawal: [], bill: [], entrustedLetter: [] };

test.each([
  [undefined, undefined],
  ['', undefined],
  ['{}', undefined],
  ['[]', undefined],
  ['null', undefined],
  ['{"withdrawal":["a"]}', { ...none, withdrawal: ['a'] }],
  ['{"withdrawal":[],"bill":null}', none],
  ['["a"]', none],
  ['{"withdr', none],
])('the stored text %s is read as the attachments %o', (text, saved) => {
  expect(savedAttachments(text)).toEqual(saved);
});

test('a corporate withdrawal never sends the letter that was saved for personal cards', () => {
  const documents = { withdrawal: ['slip'], bill: ['invoice'], entrustedLetter: ['letter'] };
  expect(attachmentsToSend(documents, kindsFor(2))).toBe(
    '{"withdrawal":["slip"],"bill":["invoice"],"entrustedLetter":[]}',
  );
  expect(attachmentsToSend(documents, kindsFor(1))).toBe(
    '{"withdrawal":["slip"],"bill":[],"entrustedLetter":["letter"]}',
  );
});
