import { createHash, createHmac } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import { type Moment, moment } from '../core/calendar.ts';
import { refuse } from '../core/reply.ts';

/** A temporary right to write to the store. */
export type Credential = { accessKey: string; secretKey: string; securityToken: string; expiresAt: number };

/** Checks the signature in an address as the real store does (TOS4-HMAC-SHA256; the host is the only signed header). */
export function checkSignature(req: IncomingMessage, credentials: Credential[], now: Moment) {
  const [path = '', search = ''] = (req.url ?? '').split('?');
  const query = new URLSearchParams(search);
  const signature = query.get('X-Tos-Signature');
  if (!signature) return refuse(403, '缺少签名');
  query.delete('X-Tos-Signature');
  query.sort();

  const [accessKey = '', ...scope] = (query.get('X-Tos-Credential') ?? '').split('/');
  const credential = credentials.find((one) => one.accessKey === accessKey);
  if (!credential || credential.securityToken !== query.get('X-Tos-Security-Token')) return refuse(403, '临时密钥无效');

  const at = query.get('X-Tos-Date') ?? '';
  const signed = moment(at.replace(/^(\d{4})(\d\d)(\d\dT\d\d)(\d\d)(\d\dZ)$/, '$1-$2-$3:$4:$5')).unix();
  const until = Math.min(signed + Number(query.get('X-Tos-Expires')), credential.expiresAt);
  if (!(until > now.unix())) return refuse(403, '签名已过期');

  const canonical = [
    req.method,
    path,
    [...query].map((pair) => pair.map(encode).join('=')).join('&'),
    `host:${req.headers.host}\n`,
    'host',
    'UNSIGNED-PAYLOAD',
  ].join('\n');
  const text = ['TOS4-HMAC-SHA256', at, scope.join('/'), createHash('sha256').update(canonical).digest('hex')].join(
    '\n',
  );
  const key = scope.reduce<string | Buffer>((secret, part) => hmac(secret, part), credential.secretKey);
  if (hmac(key, text).toString('hex') !== signature) refuse(403, '签名不正确');
}

const hmac = (key: string | Buffer, text: string) => createHmac('sha256', key).update(text).digest();

const encode = (text: string) =>
  encodeURIComponent(text).replace(/[!'()*]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`);
