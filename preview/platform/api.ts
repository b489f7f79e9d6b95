import type { Account } from './core/account.ts';
import { refuse } from './core/reply.ts';
import type { PlatformRequest } from './core/request.ts';
import { answerWith } from './core/router.ts';
import type { World } from './core/world.ts';
import { features } from './features/index.ts';
import { accountByToken } from './school/accounts.ts';
import { credentialRoutes } from './storage/credential.ts';

const routes = [credentialRoutes, ...features.flatMap(({ api = [] }) => api)].flat();

export function api(world: World, request: PlatformRequest) {
  const user = accountByToken(world, request.headers.authorization);
  return apiAs(user ?? refuse(401, '登录已失效，请重新登录'), world, request);
}

export const apiAs = (user: Account, world: World, request: PlatformRequest) =>
  answerWith(routes, { world, request, user });
