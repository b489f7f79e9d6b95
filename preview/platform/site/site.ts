import { renderSVG } from 'uqr';
import { apiAs } from '../api.ts';
import type { Account } from '../core/account.ts';
import { Reply, refuse } from '../core/reply.ts';
import type { Asked } from '../core/request.ts';
import { answerWith, route } from '../core/router.ts';
import type { World } from '../core/world.ts';
import { signatureField, signaturePage, storeSignature } from '../features/common/site/signature.ts';
import { invitationCode } from '../features/contactList/site/qrcode.ts';
import { echoPage } from '../features/example/site/echo.ts';
import { agreementPage } from '../features/face/site/agreement.ts';
import { cardGuidePage } from '../features/face/site/cardGuide.ts';
import { storeFile } from '../features/form/site/files.ts';
import { formPages } from '../features/form/site/pages.ts';
import { formPdf } from '../features/form/site/pdf.ts';
import { formCode } from '../features/form/site/qrcode.ts';
import { takeBatch } from '../features/growthArchives/exports.ts';
import { albumPage } from '../features/growthArchives/site/album.ts';
import { pageEditPage, templatePage } from '../features/growthArchives/site/composer.ts';
import { operationGuide, productGuide } from '../features/growthArchives/site/guides.ts';
import { editorPage } from '../features/notice/site/editor.ts';
import { previewPage } from '../features/notice/site/preview.ts';
import { workflowPages } from '../features/workflow/site/pages.ts';
import { accountByToken } from '../school/accounts.ts';
import { escapeHtml } from './escapeHtml.ts';
import { type PageTable, pageScript, sitePage } from './page.ts';
import { openSession } from './session.ts';

const siteRoutes = [
  route('get', '/api/invite/qrcode', ({ world, query }) => ({
    data: `data:image/png;base64,${invitationCode(world, query).toString('base64')}`,
  })),
  route('post', '/api/signature', ({ world, body }) => storeSignature(world, body)),
  route('post', '/api/file', ({ world, body }) => storeFile(world, body)),
  route('post', '/api/batchExportPdf', ({ body }) => takeBatch(body)),
  route('get', '/api/form/qrcode', ({ query }) => ({ data: formCode(query) })),
  route('get', '/api/form/pdf', ({ world, query }) => formPdf(world, query)),
];

type Visit = { world: World; asked: Asked; visitor?: Account };

/** The pages that features have built, by path; any other path names itself. */
const pages: Record<string, (visit: Visit) => Reply> = {
  '/invite/qrcode.png': ({ world, asked }) => new Reply(invitationCode(world, asked.query), 'image/png'),
  '/album': ({ world, asked }) => albumPage(world, asked.query),
  '/album/guide/operation/': ({ world, asked }) => operationGuide(world, asked.query),
  '/album/guide/product': ({ world }) => productGuide(world),
  '/album/pageEdit': ({ world }) => pageEditPage(world),
  '/album/template': ({ world }) => templatePage(world),
  '/codes/api/qrcode': ({ asked }) => new Reply(renderSVG(String(asked.query.url), { border: 2 }), 'image/svg+xml'),
  '/cardBindingGuide': ({ world }) => cardGuidePage(world),
  '/help/bindCardGuide/': ({ world }) => cardGuidePage(world),
  '/content/veriface-agreement': ({ world }) => agreementPage(world),
  '/example/echo': ({ world }) => echoPage(world),
  '/notice/editor': ({ world }) => editorPage(world),
  '/notice/preview': ({ world }) => previewPage(world),
  '/notice/signature': ({ world }) => signaturePage(world),
  '/signature': ({ world }) => signatureField(world),
  ...forUsers(formPages),
  ...forUsers(workflowPages),
};

function forUsers(table: PageTable): typeof pages {
  const entries = Object.entries(table).map(([path, page]) => [
    path,
    ({ world, asked, visitor }: Visit) => page({ world, query: asked.query, user: visitor ?? notSignedIn() }),
  ]);
  return Object.fromEntries(entries);
}

const notSignedIn = () => refuse(401, '登录已失效，请重新登录');

/** The brand's mobile site. */
export function site(world: World, asked: Asked) {
  if (asked.path === '/session' && asked.method === 'POST') return openSession(world, asked.body);
  const visitor = visitorOf(world, asked);
  if (asked.path.startsWith('/api/')) {
    const user = visitor ?? notSignedIn();
    // What a page sends to the platform passes through its own site.
    if (asked.path.startsWith('/api/v1/')) return apiAs(user, world, { ...asked, path: asked.path.slice(4) });
    return answerWith(siteRoutes, { world, asked, user });
  }
  const [, feature, page] = asked.path.match(/^\/scripts\/(\w+)\/(\w+)\.js$/) ?? [];
  if (feature && page) return pageScript(feature, page);
  return (pages[asked.path] ?? plainPage)({ world, asked, visitor });
}

function plainPage({ world, asked, visitor }: Visit) {
  const about = visitor ? `${visitor.label} 正在浏览` : '未登录';
  const picture = `<img alt="" src="${world.mediaUrl}/production/icons/kite.png">`;
  const body = `<main>${picture}<h1>${escapeHtml(asked.path)}</h1><p>${escapeHtml(about)}</p></main>`;
  return sitePage(world, asked.path, body);
}

/** The token comes as a header, in a cookie or in the address, as each screen likes it; a renewed one in a cookie only. */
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
