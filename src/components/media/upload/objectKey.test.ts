import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { generateKey, generateKeyByFile } from './objectKey';

vi.mock('#/services/serviceAddresses', () => ({ getEnv: () => 'prod' }));

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 2, 5, 23, 59) });
});
afterEach(() => vi.useRealTimers());

test.each([
  ['file:///cache/a.b/Photo.JPEG', 'jpeg'],
  ['/cache/clip.final.mp4', 'mp4'],
  ['blob:http://localhost/0b1c#image.jpeg', 'jpeg'],
  ['/cache/NoDot', 'nodot'],
  ['/cache/folder/', 'unknown'],
  ['/cache/dot.', 'unknown'],
])('the key of %s ends in %s', (uri, extension) => {
  const [folder, date, name] = split(generateKey(uri, 'babyTask/1234/parent/5678'));
  expect(folder).toBe('prod/babyTask/1234/parent/5678');
  expect(date).toBe('2024-03-05');
  expect(name).toMatch(new RegExp(`^[A-Za-z0-9]{8}\\.${extension}$`));
});

test.each([
  ['application/vnd.openxmlformats-officedocument.wordprocessingml.document', '.docx'],
  ['image/jpeg', '.jpg'],
  ['image/svg+xml', '.svg+xml'],
  ['application/zip', '.zip'],
  ['', ''],
  [undefined, ''],
])('a document of type %s gets the extension "%s"', (type, extension) => {
  const [folder, date, name = ''] = split(generateKeyByFile({ type }, 'workflow'));
  expect([folder, date]).toEqual(['prod/workflow', '2024-03-05']);
  expect(name.slice(8)).toBe(extension);
});

test('no two keys are the same', () => {
  const keys = Array.from({ length: 1000 }, () => generateKey('/a.jpg', 'book'));
  expect(new Set(keys).size).toBe(1000);
});

function split(key: string) {
  const parts = key.split('/');
  return [parts.slice(0, -2).join('/'), parts.at(-2), parts.at(-1)];
}
