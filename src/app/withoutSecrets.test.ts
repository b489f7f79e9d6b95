import { expect, test } from 'vitest';
import { withoutSecrets } from './withoutSecrets';

test.each([
  ['PUT https://b.store.example/a.jpg?X-Tos-Signature=5f&b=c failed', 'PUT https://b.store.example/a.jpg failed'],
  ['rn://NoticeStack?initialRoute=A&mobile=138%2000\nat b', 'rn://NoticeStack\nat b'],
  ['NoticeStack?initialRoute=A&studentName=李沐辰', 'NoticeStack'],
  ['"https://a.example/p?eyJhbGciOi" is "no page"', '"https://a.example/p" is "no page"'],
  ['?authorization=Bearer a"b', ''],
  ['Broken with Bearer a"b', 'Broken with [token]'],
  ['notice?.title is no text? Yes', 'notice?.title is no text? Yes'],
])('removes secrets from: %s', (text, expected) => {
  expect(withoutSecrets({ list: [text], count: 1 }, 'Bearer a"b')).toEqual({ list: [expected], count: 1 });
});
