import { expect, test, vi } from 'vitest';
import { fileIconFilter, fileRemoteIconFilter, getFileIcon, getRemoteIcon } from './fileIcons';

vi.mock('#/assets/images/common', () => ({ commonImages: new Proxy({}, { get: (_, name) => name }) }));
const remote = (name: string) => expect.stringMatching(new RegExp(`^http.*/prod/discover/fileIcon/${name}\\.svg$`));

test('the built-in icon depends on the last extension of the file name', () => {
  const names = ['report.PDF', 'a.b.docx', 'zip', 'x.m4a', 'a.constructor', 'archive.', '', undefined];
  const icons = ['FilePdf', 'FileWord', 'FileCompressed', 'FileAudio', 'FileDefault', '', undefined, undefined];
  expect(names.map(getFileIcon)).toEqual(icons);
  expect(fileIconFilter('mov')).toEqual({ icon: 'FileVideo', type: 'video' });
});

test('the media host has an icon for "folder" but none for "word"', () => {
  expect(fileIconFilter('word').icon).toBe('FileWord');
  expect(fileRemoteIconFilter('word')).toEqual({ icon: remote('file-type-unknown'), type: 'unknown' });
  expect(fileRemoteIconFilter('folder')).toEqual({ icon: remote('file-folder'), type: 'file' });
  expect(getRemoteIcon('a.xlsx')).toEqual(remote('file-type-excel'));
  expect([getRemoteIcon('a.'), getRemoteIcon(null)]).toEqual(['', undefined]);
});
