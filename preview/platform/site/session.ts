import type { IncomingMessage } from 'node:http';
import { Reply, refuse } from '../core/reply.ts';
import type { World } from '../core/world.ts';

/**
 * A phone's web view sends the app's own headers when it requests a page. A browser's frame can't, so the app posts them here
 * first, and a cookie of this site carries them.
 */
export function openSession(world: World, headers: unknown) {
  if (typeof headers !== 'object' || headers === null) return refuse(400, '提交的内容格式不正确');
  const value = Buffer.from(JSON.stringify(headers)).toString('base64url');
  const cookie = `${name}=${value}; Path=/${world.number}/; HttpOnly; SameSite=Lax`;
  return new Reply('{}', 'application/json', 200, { 'set-cookie': cookie });
}

/** Restores the headers of the session, as a phone would have sent them. */
export function restoreSession(req: IncomingMessage) {
  const value = req.headers.cookie?.match(new RegExp(`\\b${name}=([\\w-]+)`))?.[1];
  if (!value) return;
  delete req.headers.cookie;
  const savedHeaders: Record<string, string> = JSON.parse(Buffer.from(value, 'base64url').toString());
  for (const [name, text] of Object.entries(savedHeaders)) req.headers[name.toLowerCase()] = text;
}

/** Cookies ignore the port, so the name must be unique on this computer. */
const name = 'preview-site-headers';
