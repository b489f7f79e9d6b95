import { randomBytes } from 'node:crypto';
import { refuse } from '../core/reply.ts';
import { route } from '../core/router.ts';
import { perWorld } from '../core/world.ts';
import type { Credential } from './signature.ts';

/** The credentials issued so far. */
export const credentials = perWorld((): Credential[] => []);

export const credentialRoutes = [
  route('get', '/v1/toolkit/storage/volcengine/temporary_credential', ({ world, query }) => {
    if (query.code !== 'media') return refuse(400, '没有这种存储');
    const [key = '', secretKey = '', securityToken = ''] = [12, 24, 48].map((size) =>
      randomBytes(size).toString('base64url'),
    );
    const accessKey = `${world.number}-${key}`;
    const credential = { accessKey, secretKey, securityToken, expiresAt: world.now().unix() + 3600 };
    credentials(world).push(credential);
    return {
      ...credential,
      region: 'preview',
      // Workaround: the app puts the bucket before the endpoint, and Safari finds no names below "localhost". So the two make
      // up 127.0.0.1. Remove it when Safari finds such names.
      endpoint: world.mediaUrl.replace('localhost', '0.0.1'),
      bucket: '127',
      domain: world.storeUrl,
    };
  }),
];
