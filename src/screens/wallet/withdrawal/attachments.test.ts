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
])('%s holds %o', (text, saved) => {
  expect(savedAttachments(text)).toEqual(saved);
});

test('a letter that is remembered for personal cards never goes out with a corporate withdrawal', () => {
  const papers = { withdrawal: ['slip'], bill: ['invoice'], entrustedLetter: ['letter'] };
  expect(attachmentsToSend(papers, kindsFor(2))).toBe(
    '{"withdrawal":["slip"],"bill":["invoice"],"entrustedLetter":[]}',
  );
  expect(attachmentsToSend(papers, kindsFor(1))).toBe('{"withdrawal":["slip"],"bill":[],"entrustedLetter":["letter"]}');
});
