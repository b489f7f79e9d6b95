import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { AppState, type NativeScrollEvent } from 'react-native';
import { type WebViewProps as PhoneProps, WebView as PhoneWebView } from 'react-native-webview';
import { settings } from '#/settings';
import { originOf } from '#/utils/origin';
import { openOutside } from './openOutside';
import { linksOfHtml, linksOfPage, type Wish } from './webLinks';
import { closedHtml } from './webViewHtml';
import type { WebViewProps } from './webViewTypes';

/** A page that the phone ends sooner, in ms, is too much for it, and would be again. */
const TOO_SOON = 10_000;

/** A web page inside the screen. */
export function WebView({ source, onMessage, onLoad, onFail, onGone, onScroll, ref, ...options }: WebViewProps) {
  const { cached = false, isEditor = false, isWhole = false } = options;
  const view = useRef<PhoneWebView<object>>(null);
  // Where nobody hears of failures, the first end is no reason to leave it blank.
  const [openedAt, setOpenedAt] = useState(() => (onFail ? performance.now() : Number.NEGATIVE_INFINITY));
  const start = 'uri' in source ? source.uri : undefined;
  const run = (script: string) => view.current?.injectJavaScript(`${script} true;`);
  const onlyThere = (script: string) =>
    start === undefined ? script : `if (location.origin === ${JSON.stringify(originOf(start))}) { ${script} }`;
  useImperativeHandle(ref, () => ({
    post: (text) => run(onlyThere(delivery(text))),
    keepCookie: (cookie) => run(onlyThere(keeping(cookie))),
  }));

  useLeaving(() => run(silence));

  const wayOf = useMemo(() => (start === undefined ? linksOfHtml : linksOfPage(start)), [start]);
  /** Returns whether the page may go there itself. */
  const follow = (wish: Wish) => {
    const way = wayOf(wish);
    if (way === 'outside') openOutside(wish.url)?.catch(() => {}); // no app takes it
    return way === 'here';
  };
  const hear = (text: string, origin = 'null') => {
    if (start !== undefined || origin === 'null') onMessage?.(text, origin);
  };
  const openHere = (url: string) => {
    if (follow({ url }) && /^https?:/i.test(url)) run(`location.href = ${JSON.stringify(url)};`);
  };
  // The phone may end a page's process to win memory, which leaves it blank.
  const hearEnd = () => {
    const isTooMuch = performance.now() - openedAt < TOO_SOON;
    const openAnew = onGone ?? onFail ?? (() => setOpenedAt(performance.now()));
    if (isTooMuch) onFail?.();
    else openAnew();
  };

  return (
    <PhoneWebView<object>
      key={openedAt}
      ref={view}
      {...('uri' in source ? { source, ...openPage } : closedPage(source))}
      style={{ flex: 1 }}
      cacheEnabled={cached}
      sharedCookiesEnabled={cached}
      originWhitelist={['*']} // the library would open everything else by itself
      onShouldStartLoadWithRequest={follow}
      onOpenWindow={({ nativeEvent: { targetUrl } }) => openHere(targetUrl)}
      geolocationEnabled={false} // what the app may know, a page would learn without a question
      // A page that may scroll by itself leaves no swipe to the screen that it lies in.
      nestedScrollEnabled={!isWhole}
      scrollEnabled={!isWhole}
      hideKeyboardAccessoryView={isEditor}
      keyboardDisplayRequiresUserAction={!isEditor}
      onMessage={({ nativeEvent: { data, url } }) => hear(data, originOf(url))}
      onLoad={onLoad}
      onScroll={onScroll && (({ nativeEvent }: { nativeEvent: NativeScrollEvent }) => onScroll(scrollOf(nativeEvent)))}
      onError={() => onFail?.()}
      onHttpError={({ nativeEvent: { statusCode } }) => onFail?.(statusCode)}
      onRenderProcessGone={hearEnd}
      onContentProcessDidTerminate={hearEnd}
    />
  );
}

/** Runs when another screen comes over this one, or the user leaves the app. */
function useLeaving(run: () => void) {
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

/** An Android plays a page's films on, whatever lies above. */
const silence = "for (const each of document.querySelectorAll('audio,video')) each.pause();";

const scrollOf = ({ contentSize, layoutMeasurement, contentOffset }: NativeScrollEvent) => ({
  contentHeight: contentSize.height,
  viewportHeight: layoutMeasurement.height,
  offsetY: contentOffset.y,
});

/** Of pictures, some have addresses without "https" from earlier years: Android would leave those out. */
const openPage: PhoneProps = {
  androidLayerType: 'hardware',
  mixedContentMode: 'compatibility',
  downloadingMessage: '正在下载',
  lackPermissionToDownloadMessage: '没有存储权限，无法下载',
  // An iPhone's "normal", or a page would stop scrolling sooner than the app. Android takes a number alone.
  decelerationRate: 0.998,
  // Only the user's own input is trusted, none that the page's scripts make up.
  injectedJavaScript: `for (const [type, word] of [['input', 'hasInput'], ['pointerdown', 'isTouched']])
    addEventListener(type, ({ isTrusted }) => {
      if (isTrusted) ReactNativeWebView.postMessage('{"' + word + '":true}');
    }, true);
  true;`,
};

/** Pages listen where each platform's web view has always spoken: at the document on Android, at the window on iOS. */
const delivery = (text: string) =>
  `${settings.os === 'android' ? 'document' : 'window'}.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(text)} }));`;

/** Left behind, the cookie would take the place of that with which the next page is opened: it goes soon after its page. */
const keeping = (cookie: string) => `
  const keep = () => { document.cookie = ${JSON.stringify(`${cookie}; path=/; max-age=60`)}; };
  clearInterval(window.keptCookie);
  window.keptCookie = setInterval(keep, 20000);
  keep();`;

/** The page's policy lets no script run; it doesn't hold for the one that the phone puts in. */
const closedPage = ({ html, script }: { html: string; script?: string }): PhoneProps => ({
  source: { html: closedHtml(html, "'none'") },
  injectedJavaScript: script && `${script}\n;true;`,
});
