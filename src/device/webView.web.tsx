import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { openOutside } from './openOutside';
import { htmlLinkPolicy, type LinkRequest } from './webLinks';
import { isolatedHtml } from './webViewHtml';
import type { PageScroll, WebViewProps } from './webViewTypes';

type Frame = { src: string } | { srcDoc: string; sandbox: string };

/** A web page in a frame, as isolated from the app as in a phone's web view. */
export function WebView({ source, onMessage, onLoad, onFail, onScroll, ref }: WebViewProps) {
  const element = useRef<HTMLIFrameElement>(null);
  const [frame, setFrame] = useState<Frame>();
  useImperativeHandle(ref, () => ({
    post: (text) =>
      element.current?.contentWindow?.postMessage(text, 'uri' in source ? new URL(source.uri).origin : '*'),
    keepCookie: (cookie) => void ('uri' in source && sendSession(source.uri, { Cookie: `${cookie};` }).catch(() => {})),
  }));

  const onPageMessage = useEffectEvent((event: MessageEvent<unknown>) => {
    const isFromPage = event.source !== null && event.source === element.current?.contentWindow;
    if (!isFromPage) return;
    if (typeof event.data === 'string') onMessage?.(event.data, event.origin);
    else if ('html' in source) {
      const { scroll, ...request } = event.data as Partial<LinkRequest> & { scroll?: PageScroll };
      if (scroll) onScroll?.(scroll);
      else followLink(request);
    }
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => onPageMessage(event);
    addEventListener('message', listener);
    return () => removeEventListener('message', listener);
  }, []);

  const fail = useEffectEvent(({ cause }: Error) => onFail?.(typeof cause === 'number' ? cause : undefined));
  const sourceText = JSON.stringify(source);
  useEffect(() => {
    let isCurrent = true;
    frameOf(JSON.parse(sourceText)).then(
      (next) => isCurrent && setFrame(next),
      (error) => isCurrent && fail(error),
    );
    return () => {
      isCurrent = false;
    };
  }, [sourceText]);

  return frame && <iframe ref={element} title="网页" {...frame} onLoad={onLoad} style={{ flex: 1, border: 0 }} />;
}

async function frameOf(source: WebViewProps['source']): Promise<Frame> {
  if ('html' in source) return { srcDoc: htmlPage(source), sandbox: 'allow-scripts' };
  const { uri, headers } = source;
  if (headers) await sendSession(uri, headers);
  const { ok, type, status } = await checkPage(uri);
  if (!ok && type !== 'opaque') throw new Error(`${uri} answers with an error`, { cause: status });
  return { src: uri };
}

/** A frame can't send our headers: the preview's mobile site gets them before the page opens, and keeps them in a cookie. */
async function sendSession(uri: string, headers: object) {
  const { origin, pathname } = new URL(uri);
  const answer = await fetch(`${origin}/${pathname.split('/')[1]}/session`, {
    method: 'POST',
    credentials: 'include',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(headers),
  });
  await answer.text(); // a browser keeps the connection open until the response has been read
}

/**
 * A frame doesn't report whether its page could be loaded, so the page is requested here first. Of a foreign site we only learn
 * that it answers.
 */
const checkPage = (uri: string) =>
  fetch(uri, { method: 'HEAD', credentials: 'include' }).catch(() => fetch(uri, { method: 'HEAD', mode: 'no-cors' }));

function followLink({ url = '' }: Partial<LinkRequest>) {
  if (htmlLinkPolicy({ url }) === 'outside') openOutside(url)?.catch(() => {});
}

/** Runs only the given script, none that the HTML contains. Taps on links are sent to the app. */
function htmlPage({ html, script = '' }: { html: string; script?: string }) {
  const nonce = crypto.randomUUID();
  const ownScript = `<script nonce="${nonce}">
window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(String(text), '*') };
addEventListener('click', (event) => {
  const link = event.target.closest('a');
  if (!link) return;
  event.preventDefault();
  parent.postMessage({ url: link.href }, '*');
});
addEventListener('scroll', () => {
  const { scrollHeight } = document.documentElement;
  parent.postMessage({ scroll: { contentHeight: scrollHeight, viewportHeight: innerHeight, offsetY: scrollY } }, '*');
});
addEventListener('DOMContentLoaded', () => {
${script.replaceAll('</script', '<\\/script')}
});
</script>`;
  return isolatedHtml(ownScript + html, `'nonce-${nonce}'`);
}
