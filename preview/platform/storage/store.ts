import type { IncomingMessage } from 'node:http';
import { partOf } from '../core/fileParts.ts';
import { Reply, refuse } from '../core/reply.ts';
import type { PlatformRequest } from '../core/request.ts';
import { perWorld, type World } from '../core/world.ts';
import { filmCover } from '../media/host.ts';
import { credentials } from './credential.ts';
import { checkSignature } from './signature.ts';

const objects = perWorld(() => new Map<string, { bytes: Buffer; type: string }>());

/** Stores a file that the platform has made or received itself, and returns its address. */
export function storeObject(world: World, path: string, bytes: Buffer, type: string) {
  objects(world).set(path, { bytes, type });
  return world.storeUrl + path;
}

export const storedFile = (world: World, address: string) =>
  address.startsWith(world.storeUrl) ? objects(world).get(address.slice(world.storeUrl.length)) : undefined;

/** The object store of a world: writing needs a signed address, reading doesn't. */
export function store(world: World, req: IncomingMessage, { method, path, query }: PlatformRequest, bytes: Buffer) {
  if (method === 'PUT' || query['X-Tos-Signature']) checkSignature(req, credentials(world), world.now());
  if (method === 'PUT') {
    storeObject(world, path, bytes, req.headers['content-type'] ?? 'application/octet-stream');
    return new Reply('', 'text/plain');
  }
  if (method !== 'GET' && method !== 'HEAD') return refuse(405, '不支持这种请求');

  const object = objects(world).get(path) ?? refuse(404, '文件不存在');
  // Pictures aren't resized, and a film's cover is always the same drawing.
  if (String(query['x-tos-process']).startsWith('video/snapshot')) return filmCover();
  return partOf(object, req.headers.range);
}
