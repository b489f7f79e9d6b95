/*
 * Keeps a small cloud disk for each staff user of a world. Both routes go through `spaceOf`, which
 * creates the user's space on first use. Entries form a flat list whose `parentId` links make the
 * tree, so listing a folder is a filter on its direct children. Files are added by reference to a
 * resource of the feed.
 */
import { userIdOf } from '../../core/account.ts';
import { counter } from '../../core/counter.ts';
import { id, number, read } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, staffRoute } from '../../core/router.ts';
import { perWorld } from '../../core/world.ts';
import { contents } from './contents.ts';

/** A folder or a file in a user's own space, whose root is folder 0. */
type Entry = { sourceId: number; parentId: number; name: string; isFolder: number };

const spaces = perWorld(() => new Map<number, { entries: Entry[]; nextId: () => number }>());

function spaceOf({ world, user }: Asker) {
  const all = spaces(world);
  const space = all.get(userIdOf(user)) ?? {
    entries: world.scene === 'empty' ? [] : firstEntries(),
    nextId: counter(101),
  };
  // Stores a newly made space; without this, added files would be lost after the request.
  all.set(userIdOf(user), space);
  return space;
}

/**
 * A function, because each user needs an array of their own to push into.
 */
const firstEntries = (): Entry[] => [
  { sourceId: 1, parentId: 0, name: '教案', isFolder: 1 },
  { sourceId: 2, parentId: 0, name: '儿歌 & 律动', isFolder: 1 },
  { sourceId: 3, parentId: 0, name: '家长会通知.docx', isFolder: 0 },
  { sourceId: 4, parentId: 1, name: '春天主题', isFolder: 1 },
  { sourceId: 5, parentId: 1, name: '三月计划.pdf', isFolder: 0 },
];

export const cloudDiskRoutes = [
  staffRoute('get', '/app/v1/cloud-disk/sources', (call) => {
    const { parentId } = read(call.query, { parentId: number('文件夹', 0) });
    return { list: spaceOf(call).entries.filter((entry) => entry.parentId === parentId) };
  }),

  staffRoute('post', '/app/v1/cloud-disk/sources/reference', (call) => {
    const { parentId, referenceId } = read(call.body, { parentId: number('文件夹', 0), referenceId: id('文件') });
    const { entries, nextId } = spaceOf(call);
    // Folder 0 is the root and has no entry, so it skips this check. A file can't serve as a
    // parent.
    if (parentId && !entries.some(({ sourceId, isFolder }) => sourceId === parentId && isFolder))
      refuse(404, '该文件夹不存在或已被删除');
    const files = contents(call.world).list.flatMap(({ resources }) => resources);
    const { originName: name } = files.find((file) => file.id === referenceId) ?? refuse(404, '该文件不存在或已被删除');
    // The entry takes a new number and copies just the name, so one resource can be added several
    // times.
    entries.push({ sourceId: nextId(), parentId, name, isFolder: 0 });
  }),
];
