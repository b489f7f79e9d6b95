import { getDocumentAsync } from 'expo-document-picker';
import { printAsync, printToFileAsync } from 'expo-print';
import { shareAsync } from 'expo-sharing';
import { beforeEach, expect, test, vi } from 'vitest';
import { clearFileCache } from './clearFileCache';
import { deleteFile } from './deleteFile';
import { downloadFile } from './downloadFile';
import { pickDocument } from './pickDocument';
import { printHtml, writePdf } from './print';
import { shareFile } from './shareFile';

const disk = vi.hoisted(() => new Set<string>());

vi.mock('expo-print', () => ({ printAsync: vi.fn(), printToFileAsync: vi.fn() }));
vi.mock('expo-document-picker', () => ({ getDocumentAsync: vi.fn() }));
vi.mock('expo-sharing', () => ({ shareAsync: vi.fn() }));
vi.mock('expo-file-system', () => {
  class Entry {
    uri: string;
    constructor(...parts: (string | Entry)[]) {
      this.uri = parts.map((part) => (part instanceof Entry ? part.uri : part)).join('/');
    }
    get name() {
      return this.uri.split('/').at(-1) ?? '';
    }
  }
  class Directory extends Entry {
    get exists() {
      return disk.has(this.uri);
    }
    create() {
      disk.add(this.uri);
    }
    list() {
      const inside = [...disk].map((uri) => uri.slice(this.uri.length + 1).split('/'));
      const folders = new Set(inside.flatMap(([name = '', ...rest]) => (rest.length > 0 ? [name] : [])));
      const files = inside.flatMap(([name = '', ...rest]) => (rest.length === 0 ? [name] : []));
      return [...[...folders].map((name) => new Directory(this, name)), ...files.map((name) => new File(this, name))];
    }
    delete() {
      for (const each of disk) if (each.startsWith(this.uri)) disk.delete(each);
    }
  }
  class File extends Entry {
    static async downloadFileAsync(address: string) {
      return { uri: address };
    }
    delete() {
      disk.delete(this.uri);
    }
    async move(to: Entry) {
      if (!disk.delete(this.uri)) throw new Error(`There is no ${this.uri}`);
      this.uri = to instanceof Directory ? `${to.uri}/${this.uri.split('/').at(-1)}` : to.uri;
      disk.add(this.uri);
    }
  }
  return { File, Directory, Paths: { cache: new Directory('cache') } };
});

beforeEach(() => disk.clear());

test('closing the print dialog is no error, but a failed print job is', async () => {
  const failure = (code: string) => Object.assign(new Error(code), { code });
  vi.mocked(printAsync).mockRejectedValueOnce(failure('ERR_PRINT_INCOMPLETE'));
  await expect(printHtml('<p>好')).resolves.toBeUndefined();
  vi.mocked(printAsync).mockRejectedValueOnce(failure('ERR_PRINTING_JOB_FAILED'));
  await expect(printHtml('<p>好')).rejects.toThrow('ERR_PRINTING_JOB_FAILED');
});

test('a shared file is kept for the app that received it, until the next one is shared', async () => {
  vi.mocked(printToFileAsync).mockImplementation(async () => {
    disk.add('cache/Print/0b1c.pdf');
    return { uri: 'cache/Print/0b1c.pdf', numberOfPages: 1 };
  });
  for (const name of ['提现单1.pdf', '提现单2.pdf']) {
    await shareFile(await writePdf('<p>好', name));
    expect(shareAsync).toHaveBeenLastCalledWith(`cache/shared/${name}`);
    expect([...disk]).toEqual(['cache/shared', `cache/shared/${name}`]);
  }
});

test('clearFileCache deletes what the screens have left in the cache, and keeps the host’s files', () => {
  const own = [
    'shared/提现单1.pdf',
    'ImagePicker/7.jpg',
    'ExpoAudio/7.m4a',
    `${'0b1c'.repeat(10)}.pdf`,
    `${'0b1c'.repeat(10)}.pdf.tmp`,
  ];
  const ofHost = ['chat/7.jpg', 'manual.pdf', 'http-cache'];
  for (const name of [...own, ...ofHost]) disk.add(`cache/${name}`);
  clearFileCache();
  expect([...disk]).toEqual(ofHost.map((name) => `cache/${name}`));
});

test('a picked recording isn’t copied to the cache, and the user’s own file is never deleted', async () => {
  const recording = { uri: 'content://media/document/audio%3A7', name: '会议.m4a', size: 2e9, lastModified: 0 };
  vi.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets: [recording] });
  const picked = await pickDocument('audio/*');
  expect(getDocumentAsync).toHaveBeenCalledWith(expect.objectContaining({ copyToCacheDirectory: false }));

  for (const uri of [picked?.uri ?? '', 'file:///cache/copy.m4a']) {
    disk.add(uri);
    deleteFile(uri);
  }
  expect([...disk]).toEqual([recording.uri]);
});

test.each([
  [
    'https://media.example.com/春 游[1].jpg?x=1&y=2',
    'https://media.example.com/%E6%98%A5%20%E6%B8%B8%5B1%5D.jpg?x=1&y=2',
  ],
  ['https://media.example.com/%E6%98%A5%2f100%.jpg', 'https://media.example.com/%E6%98%A5%2f100%25.jpg'],
])('%s is downloaded from an encoded address that every phone accepts', async (address, expected) => {
  expect(await downloadFile(address, '1.jpg')).toBe(expected);
});
