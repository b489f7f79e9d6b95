import { expect, test } from 'vitest';
import { transformFileList } from './transformFileList';

test('files are grouped by label, those without a label first', () => {
  const file = (id: string, label?: string) => ({ id, label, url: '', originName: '' });
  const files = [file('a'), file('b', 'L'), file('c', ''), file('d', 'L'), file('e', 'M')];
  const groups = transformFileList(files).map((group) => [group.label, ...group.files.map(({ id }) => id)]);
  expect(groups).toEqual([
    ['', 'a', 'c'],
    ['L', 'b', 'd'],
    ['M', 'e'],
  ]);
});
