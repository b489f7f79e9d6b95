import { expect, test } from 'vitest';
import { scannedText } from './scannedText';

test.each([
  ['a book', { type: 'ean13', data: '9787532150120' }, '9787532150120'],
  ['a code that begins with 0, on an iPhone', { type: 'ean13', data: '012345678905' }, '0012345678905'],
  [
    'an address, on Android',
    { type: 'qr', data: 'example.com/1', raw: 'http://example.com/1' },
    'http://example.com/1',
  ],
  ['a QR code without text', { type: 'qr', data: null as unknown as string }, ''],
])('the text of %s', (_, code, text) => {
  expect(scannedText(code)).toBe(text);
});
