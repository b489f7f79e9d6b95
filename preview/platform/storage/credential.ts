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
    const [accessKey = '', secretKey = '', securityToken = ''] = [12, 24, 48].map((size) =>
      randomBytes(size).toString('base64url'),
    );
    const credential = { accessKey, secretKey, securityToken, expiresAt: world.now().unix() + 3600 };
    credentials(world).push(credential);
    const { hostname } = new URL(world.storeUrl);
    return {
      ...credential,
      region: 'preview',
      endpoint: world.mediaUrl,
      bucket: hostname.split('.')[0],
      domain: world.storeUrl,
    };
  }),
];
