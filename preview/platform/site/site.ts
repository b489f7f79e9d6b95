import { type Account, accountsOf } from '../accounts.ts';
import { type Asked, Reply } from '../exchange.ts';
import { answerWith, refuse, route } from '../router.ts';
import type { World } from '../world.ts';
import { echoPage } from './echo.ts';
import { editorPage } from './noticeEditor.ts';
import { previewPage } from './noticePreview.ts';
import { escapeHtml, pageOf, pageScript } from './page.ts';
import { invitationCode } from './qrcode.ts';
import { openSession } from './session.ts';
import { signatureField, signaturePage, storeSignature } from './signature.ts';

const siteRoutes = [
  route('get', '/api/invite/qrcode', ({ world, query }) => ({
    data: `data:image/png;base64,${invitationCode(world, query).toString('base64')}`,
  })),
  route('post', '/api/signature', ({ world, body }) => storeSignature(world, body)),
];

type Visit = { world: World; asked: Asked; visitor?: Account };

/** The pages that features have built, by path; any other path names itself. */
const pages: Record<string, (visit: Visit) => Reply> = {
  '/invite/qrcode.png': ({ world, asked }) => new Reply(invitationCode(world, asked.query), 'image/png'),
  '/example/echo': ({ world }) => echoPage(world),
  '/notice/editor': ({ world }) => editorPage(world),
  '/notice/preview': ({ world }) => previewPage(world),
  '/notice/signature': ({ world }) => signaturePage(world),
  '/signature': ({ world }) => signatureField(world),
};

/** The brand's mobile site. */
export function site(world: World, asked: Asked) {
  if (asked.path === '/session' && asked.method === 'POST') return openSession(world, asked.body);
  const visitor = visitorOf(world, asked);
  if (asked.path.startsWith('/api/')) {
    return answerWith(siteRoutes, { world, asked, user: visitor ?? refuse(401, '登录已失效，请重新登录') });
  }
  const [, script] = asked.path.match(/^\/scripts\/(\w+)\.js$/) ?? [];
  if (script) return pageScript(script);
  return (pages[asked.path] ?? plainPage)({ world, asked, visitor });
}

function plainPage({ world, asked, visitor }: Visit) {
  const about = visitor ? `${visitor.label} 正在浏览` : '未登录';
  const picture = `<img alt="" src="${world.mediaUrl}/production/icons/kite.png">`;
  const body = `<main>${picture}<h1>${escapeHtml(asked.path)}</h1><p>${escapeHtml(about)}</p></main>`;
  return new Reply(pageOf(world, asked.path, body), 'text/html');
}

/** The token comes as a header, in a cookie or in the address, as each screen likes it. */
function visitorOf(world: World, { headers, query }: Asked) {
  const places = [
    headers.authorization,
    headers.token,
    headers.cookie,
    query.Authorization,
    query.authorization,
  ].join();
  const token = places.match(/token-[\w-]+/)?.[0];
  return accountsOf(world).find(({ deviceInfo }) => deviceInfo.Authorization === token);
}
