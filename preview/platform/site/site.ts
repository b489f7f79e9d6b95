import { apiAs } from '../api.ts';
import type { Account } from '../core/account.ts';
import { refuse } from '../core/reply.ts';
import type { Asked } from '../core/request.ts';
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
export function site(world: World, asked: Asked) {
  const { method, path, query } = asked;
  if (path === '/session' && method === 'POST') return openSession(world, asked.body);
  const visitor = visitorOf(world, asked);
  const signedIn = () => visitor ?? refuse(401, '登录已失效，请重新登录');
  // A page calls the platform's API through its own site.
  if (path.startsWith('/api/v1/')) return apiAs(signedIn(), world, { ...asked, path: path.slice(4) });
  if (path.startsWith('/api/')) return answerWith(routes, { world, asked, user: signedIn() });

  const [, feature, script] = path.match(/^\/scripts\/(\w+)\/(\w+)\.js$/) ?? [];
  if (feature && script) return pageScript(feature, script);
  if (pages[path]) return pages[path]({ world, query, user: signedIn() });
  return openPages[path]?.({ world, query }) ?? plainPage(world, path, visitor);
}

/** A placeholder for a page that no feature has built. */
function plainPage(world: World, path: string, visitor?: Account) {
  const about = visitor ? `${visitor.label} 正在浏览` : '未登录';
  const picture = `<img alt="" src="${world.mediaUrl}/production/icons/kite.png">`;
  return sitePage(world, path, `<main>${picture}<h1>${escapeHtml(path)}</h1><p>${escapeHtml(about)}</p></main>`);
}

/** Screens send the token as a header, in a cookie or in the address, but a renewed token only in a cookie. */
function visitorOf(world: World, { headers, query }: Asked) {
  const places = [
    headers.cookie,
    headers.authorization,
    headers.token,
    query.Authorization,
    query.authorization,
  ].join();
  return accountByToken(world, places.match(/token-[\w-]+/)?.[0]);
}
