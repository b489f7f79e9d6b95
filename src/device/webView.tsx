import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { AppState, type NativeScrollEvent } from 'react-native';
import { type WebViewProps as PhoneProps, WebView as PhoneWebView } from 'react-native-webview';
import { settings } from '#/settings';
import { originOf } from '#/utils/origin';
import { openOutside } from './openOutside';
import { createLinkPolicy, htmlLinkPolicy, type LinkRequest } from './webLinks';
import { isolatedHtml } from './webViewHtml';
import type { WebViewProps } from './webViewTypes';

/** In ms. If the system ends a page sooner than this, the page is too heavy for the phone, and would be ended again. */
const MIN_LIFETIME = 10_000;

/** A web page inside the screen. */
export function WebView({ source, onMessage, onLoad, onFail, onGone, onScroll, ref, ...options }: WebViewProps) {
  const { cached = false, isEditor = false, hasFullHeight = false } = options;
  const view = useRef<PhoneWebView<object>>(null);
  // Without `onFail` nobody shows an error, so the page is opened again when it ends for the first time, however soon.
  const [openedAt, setOpenedAt] = useState(() => (onFail ? performance.now() : Number.NEGATIVE_INFINITY));
  const start = 'uri' in source ? source.uri : undefined;
  const run = (script: string) => view.current?.injectJavaScript(`${script} true;`);
  const onStartSite = (script: string) =>
    start === undefined ? script : `if (location.origin === ${JSON.stringify(originOf(start))}) { ${script} }`;
  useImperativeHandle(ref, () => ({
    post: (text) => run(onStartSite(messageScript(text))),
    keepCookie: (cookie) => run(onStartSite(cookieScript(cookie))),
  }));

  useOnLeave(() => run(pauseMedia));

  const targetOf = useMemo(() => (start === undefined ? htmlLinkPolicy : createLinkPolicy(start)), [start]);
  /** Returns whether the web view may open the address itself. */
  const followLink = (request: LinkRequest) => {
    const target = targetOf(request);
    if (target === 'outside') openOutside(request.url)?.catch(() => {}); // there is no app for it
    return target === 'here';
  };
  const onPageMessage = (text: string, origin = 'null') => {
    if (start !== undefined || origin === 'null') onMessage?.(text, origin);
  };
  const openHere = (url: string) => {
    if (followLink({ url }) && /^https?:/i.test(url)) run(`location.href = ${JSON.stringify(url)};`);
  };
  // The system may end a page's process to free memory, which leaves the page blank.
  const onProcessEnd = () => {
    const isTooHeavy = performance.now() - openedAt < MIN_LIFETIME;
    const reopen = onGone ?? onFail ?? (() => setOpenedAt(performance.now()));
    if (isTooHeavy) onFail?.();
    else reopen();
  };

  return (
    <PhoneWebView<object>
      key={openedAt}
      ref={view}
      {...('uri' in source ? { source, ...pageProps } : htmlProps(source))}
      style={{ flex: 1 }}
      cacheEnabled={cached}
      sharedCookiesEnabled={cached}
      originWhitelist={['*']} // the library would open all other addresses outside by itself
      onShouldStartLoadWithRequest={followLink}
      onOpenWindow={({ nativeEvent: { targetUrl } }) => openHere(targetUrl)}
      geolocationEnabled={false} // otherwise a page gets the location without asking, if the app may read it
      // A web view that scrolls by itself takes all swipes from the screen around it.
      nestedScrollEnabled={!hasFullHeight}
      scrollEnabled={!hasFullHeight}
      hideKeyboardAccessoryView={isEditor}
      keyboardDisplayRequiresUserAction={!isEditor}
      onMessage={({ nativeEvent: { data, url } }) => onPageMessage(data, originOf(url))}
      onLoad={onLoad}
      onScroll={onScroll && (({ nativeEvent }: { nativeEvent: NativeScrollEvent }) => onScroll(scrollOf(nativeEvent)))}
      onError={() => onFail?.()}
      onHttpError={({ nativeEvent: { statusCode } }) => onFail?.(statusCode)}
      onRenderProcessGone={onProcessEnd}
      onContentProcessDidTerminate={onProcessEnd}
    />
  );
}

/** Calls `run` when another screen covers this one, or the user leaves the app. */
function useOnLeave(run: () => void) {
  const screen = useContext(NavigationContext);
  const runNow = useEffectEvent(run);
  useEffect(() => {
    const covering = screen?.addListener('blur', () => runNow());
    const leaving = AppState.addEventListener('change', (state) => state === 'background' && runNow());
    return () => {
      covering?.();
      leaving.remove();
    };
  }, [screen]);
}

/** Android keeps playing a page's videos when another screen covers it. */
const pauseMedia = "for (const each of document.querySelectorAll('audio,video')) each.pause();";

const scrollOf = ({ contentSize, layoutMeasurement, contentOffset }: NativeScrollEvent) => ({
  contentHeight: contentSize.height,
  viewportHeight: layoutMeasurement.height,
  offsetY: contentOffset.y,
});

/** Some older pictures have addresses with "http" instead of "https": `mixedContentMode` keeps Android from blocking them. */
const pageProps: PhoneProps = {
  androidLayerType: 'hardware',
  mixedContentMode: 'compatibility',
  downloadingMessage: '正在下载',
  lackPermissionToDownloadMessage: '没有存储权限，无法下载',
  // Workaround: without this, react-native-webview lets a page on an iPhone stop scrolling sooner than the app. The number is the
  // iPhone's own for "normal", a word that Android doesn't accept. Remove it when "normal" is the default.
  decelerationRate: 0.998,
  // `isTrusted`: only the user's own input counts, not events that the page's scripts create.
  injectedJavaScript: `for (const [type, word] of [['input', 'hasInput'], ['pointerdown', 'isTouched']])
    addEventListener(type, ({ isTrusted }) => {
      if (isTrusted) ReactNativeWebView.postMessage('{"' + word + '":true}');
    }, true);
  true;`,
};

/** Sends the event to the object on which pages listen: `document` on Android, `window` on iOS. */
const messageScript = (text: string) =>
  `${settings.os === 'android' ? 'document' : 'window'}.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(text)} }));`;

/**
 * Sets the cookie for a minute, again and again while the page is open: a cookie that stayed behind would replace the one with
 * which the next page is opened.
 */
const cookieScript = (cookie: string) => `
  const keep = () => { document.cookie = ${JSON.stringify(`${cookie}; path=/; max-age=60`)}; };
  clearInterval(window.keptCookie);
  window.keptCookie = setInterval(keep, 20000);
  keep();`;

/** The page's policy blocks all scripts except the one that the web view injects. */
const htmlProps = ({ html, script }: { html: string; script?: string }): PhoneProps => ({
  source: { html: isolatedHtml(html, "'none'") },
  injectedJavaScript: script && `${script}\n;true;`,
});
