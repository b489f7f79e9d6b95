/*
 * Decodes a file that arrives as a data address, checks its size and stores it under a random
 * name.
 */
import { randomUUID } from 'node:crypto';
import { read, text } from '../../../core/fields.ts';
import { refuse } from '../../../core/reply.ts';
import type { World } from '../../../core/world.ts';
import { storeObject } from '../../../storage/store.ts';

const MB = 1024 * 1024;
const LARGEST = 20 * MB;

/** Stores a file that someone attaches to a form. */
export function storeFile(world: World, body: unknown) {
  const { name, data } = read(body, { name: text('文件名', 200), data: text('文件', Number.POSITIVE_INFINITY) });
  // "data:image/png;base64,AAAA" gives the type image/png and the content AAAA. An empty file has
  // nothing after the comma, so nothing matches and it is refused.
  const [, type = '', base64] = data.match(/^data:([\w/.+-]*)[^,]*;base64,(.+)$/) ?? [];
  if (!base64) return refuse(400, '文件是空的');
  const bytes = Buffer.from(base64, 'base64');
  if (bytes.length > LARGEST) return refuse(400, `请选择小于 ${LARGEST / MB}MB 的文件`);
  const [extension = ''] = name.match(/\.\w+$/) ?? [];
  return {
    url: storeObject(world, `/forms/${randomUUID()}${extension}`, bytes, type || 'application/octet-stream'),
  };
}
