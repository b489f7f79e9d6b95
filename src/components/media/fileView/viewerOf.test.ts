import { expect, test, vi } from 'vitest';
import { viewerOf } from './viewerOf';

vi.mock('#/assets/images/common', () => ({ commonImages: {} }));

test.each([
  ['https://files.example/合同.PDF', 'unknown', 'pdf'],
  ['https://files.example/plan.docx', 'file', 'office'],
  ['https://files.example/plan.xls?sign=a.b', 'file', 'office'],
  ['https://files.example/download?name=plan.pptx', 'unknown', 'office'],
  ['https://files.example/plan.pdf?from=kite.png', 'file', 'pdf'],
  ['https://files.example/kite.webp', undefined, 'picture'],
  ['https://files.example/3f9a', 'image', 'picture'],
  ['https://files.example/3f9a?sign=b', 'pdf', 'pdf'],
  ['https://files.example/photos.zip', 'file', undefined],
  ['https://files.example/3f9a', '4', undefined],
])('%s of the type "%s" is shown as %s', (address, type, viewer) => {
  expect(viewerOf(address, type)).toBe(viewer);
});
