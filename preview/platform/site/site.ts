import { apiAs } from '../api.ts';
import type { Account } from '../core/account.ts';
import { refuse } from '../core/reply.ts';
import type { PlatformRequest } from '../core/request.ts';
import { answerWith } from '../core/router.ts';
import type { World } from '../core/world.ts';
import { features } from '../features/index.ts';
import { accountByToken } from '../school/accounts.ts';
import { escapeHtml } from './escapeHtml.ts';
import { type OpenPageTable, type PageTable, pageScript, sitePage } from './page.ts';
import { openSession } from './session.ts';

const routes = features.flatMap(({ siteApi = [] }) => siteApi);
const pages: PageTable = Object.assign({}, ...features.map((feature) => feature.pages));
const openPages: OpenPageTable = Object.assign({}, ...features.map((feature) => feature.openPages));

/** The brand's mobile site. */
export function site(world: World, request: PlatformRequest) {
  const { method, path, query } = request;
  if (path === '/session' && method === 'POST') return openSession(world, request.body);
  const visitor = visitorOf(world, request);
  const signedIn = () => visitor ?? refuse(401, '登录已失效，请重新登录');
  // A page calls the platform's API through its own site.
  if (path.startsWith('/api/v1/')) return apiAs(signedIn(), world, { ...request, path: path.slice(4) });
  if (path.startsWith('/api/')) return answerWith(routes, { world, request, user: signedIn() });

  const [, feature, script] = path.match(/^\/scripts\/(\w+)\/(\w+)\.js$/) ?? [];
  if (feature && script) return pageScript(feature, script);
  if (pages[path]) return pages[path]({ world, query, user: signedIn() });
  return openPages[path]?.({ world, query }) ?? plainPage(world, path, visitor);
}

/** A placeholder for a page that no feature has built. */
function plainPage(world: World, path: string, visitor?: Account) {
  const visitorText = visitor ? `${visitor.label} 正在浏览` : '未登录';
  const picture = `<img alt="" src="${world.mediaUrl}/production/icons/kite.png">`;
  return sitePage(world, path, `<main>${picture}<h1>${escapeHtml(path)}</h1><p>${escapeHtml(visitorText)}</p></main>`);
}

/** Screens send the token as a header, in a cookie or in the address, but a renewed token only in a cookie. */
function visitorOf(world: World, { headers, query }: PlatformRequest) {
  const sources = [
    headers.cookie,
    headers.authorization,
    headers.token,
    query.Authorization,
    query.authorization,
  ].join();
  return accountByToken(world, sources.match(/token-[\w-]+/)?.[0]);
}
