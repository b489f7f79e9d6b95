/*
 * Checks which material type an uploaded file gets from its MIME type or, failing that, from its
 * URL.
 */
import { expect, test, vi } from 'vitest';
import { materialOf } from './materials';

vi.mock('#/assets/images/common', () => ({ commonImages: {} }));

// The last three rows have no usable MIME type, so the extension decides; without one, the type is
// 4.
test.each([
  ['audio/mpeg', 'a.mpeg', 3],
  ['video/mp4', 'a.mp4', 2],
  ['image/png', 'a.png', 1],
  ['application/pdf', 'a.pdf', 4],
  [undefined, 'a.MP3', 3],
  ['application/octet-stream', 'a.jpg', 1],
  [undefined, 'a', 4],
])('a file of type %s named %s is sent as a material of type %i', (type, name, kind) => {
  const file = { url: `https://store.example/meeting/${name}`, name, type, realPath: '', duration: 0 };
  expect(materialOf(file)).toEqual({ url: file.url, name, type: kind });
});
