import { expect, test } from 'vitest';
import { CACHE, createFiles, GALLERY } from './files';

const outside = ['', '/', '.', '..', 'file:///', '/etc/passwd', 'file:///phone', `${CACHE}..`, `${CACHE}a/%2e%2e/..`];

test.each(outside)('no file operation is allowed on "%s"', (address) => {
  const faults: Error[] = [];
  const files = createFiles((error) => void faults.push(error));
  files.write(`${CACHE}kept.jpg`, 'a picture');
  const reaching = [files.has, files.read, files.delete, files.list, (place: string) => files.write(place, '')];
  for (const reach of reaching) expect(() => reach(address)).toThrow();
  expect(faults).toHaveLength(reaching.length);
  expect(files.read(`${CACHE}kept.jpg`)).toBe('a picture');
});

test('the user’s own files are read-only, and deleting a folder deletes its contents', () => {
  const files = createFiles(() => {});
  const photo = files.store('风筝 1.jpg', 'a kite');
  expect(files.read(encodeURI(photo))).toBe('a kite');
  expect(() => files.delete(photo)).toThrow();
  expect(() => files.write(photo, '')).toThrow();
  expect(photo.startsWith(GALLERY)).toBe(true);

  files.write(`${CACHE}shared/a.pdf`, 'a plan');
  files.write(`${CACHE}shared.pdf`, 'another');
  files.delete(`${CACHE}shared/`);
  expect(files.has(`${CACHE}shared/a.pdf`)).toBe(false);
  expect(() => files.delete(CACHE)).toThrow();
  expect(files.list(CACHE)).toEqual([`${CACHE}shared.pdf`]);
});
