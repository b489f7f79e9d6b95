import { browserScript } from '../../browserScript.ts';
import type { Account } from '../core/account.ts';
import { Reply } from '../core/reply.ts';
import type { Query } from '../core/request.ts';
import type { World } from '../core/world.ts';
import { escapeHtml } from './escapeHtml.ts';

type Visit = { world: World; query: Query };

/** Pages for signed-in users, by path. */
export type PageTable = Record<string, (visit: Visit & { user: Account }) => Reply>;

/** Pages for everybody. */
export type OpenPageTable = Record<string, (visit: Visit) => Reply>;

/** A page of the mobile site. What it posts to `ReactNativeWebView` reaches the app as text. */
export const sitePage = (world: World, title: string, body: string) =>
  new Reply(sitePageHtml(world, title, body), 'text/html');

export const sitePageHtml = (world: World, title: string, body: string) => `<!doctype html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover">
<title>${escapeHtml(title)}</title>
<style>
  * { scrollbar-width: none; } /* On a phone, scroll bars take no room. */
  html { visibility: hidden; }
  body { margin: 0; font: 16px/1.6 system-ui, "PingFang SC", "Noto Sans CJK SC", sans-serif; color: #333; background: #f6f8fc; }
  main { display: grid; place-items: center; align-content: center; gap: 8px; min-height: 100vh; box-sizing: border-box; padding: 24px; text-align: center; }
  h1 { margin: 0; font-size: 18px; overflow-wrap: anywhere; }
  p { margin: 0; color: #8a93a6; font-size: 14px; overflow-wrap: anywhere; }
  img { width: 120px; height: 120px; }
</style>
<script>
  window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, ${JSON.stringify(world.mediaUrl)}) };
  // Nothing can be pressed before the page's own scripts hear it.
  addEventListener('DOMContentLoaded', () => { document.documentElement.style.visibility = 'visible'; });
  // As the phones' web view adds it to each page: a frame lets the app add nothing.
  for (const [type, word] of [['input', 'hasInput'], ['pointerdown', 'isTouched']])
    addEventListener(type, ({ isTrusted }) => isTrusted && ReactNativeWebView.postMessage('{"' + word + '":true}'), true);
</script>
</head>
<body>${body}</body>
</html>`;

/** The script of a page: "notice/editor" is the file "features/notice/site/editor.browser.ts". */
export const scriptTag = (world: World, name: string) => `<script src="${world.siteUrl}/scripts/${name}.js"></script>`;

export async function pageScript(feature: string, page: string) {
  const file = new URL(`../features/${feature}/site/${page}.browser.ts`, import.meta.url);
  return new Reply(await browserScript(file), 'text/javascript');
}

/** The style of texts that users have written with headings, lists and pictures. */
export const richTextStyle = `
  h2, h3, p, ul, ol, blockquote { margin: 0 0 10px; color: #333; font-size: 16px; text-align: left; overflow-wrap: anywhere; }
  h2 { padding-top: 6px; font-size: 18px; }
  li p { margin: 0; }
  ul, ol { padding-left: 24px; }
  a { color: #4e78ff; }
  blockquote { padding-left: 12px; border-left: 3px solid #d6deee; }
  img, video { display: block; width: auto; max-width: 100%; height: auto; margin: 0 auto 10px; border-radius: 8px; }`;
