import { useImperativeHandle, useRef } from 'react';
import { type WebViewProps as PhoneProps, WebView as PhoneWebView } from 'react-native-webview';
import { settings } from '#/settings';
import { originOf } from '#/utils/origin';
import { closedHtml } from './webViewHtml';
import type { WebViewProps } from './webViewTypes';

/** A web page inside the screen. */
export function WebView({ source, onMessage, onLoad, onFail, ref, ...options }: WebViewProps) {
  const { cached = false, isEditor = false, isWhole = false } = options;
  const view = useRef<PhoneWebView<object>>(null);
  useImperativeHandle(ref, () => ({
    post: (text) => view.current?.injectJavaScript(delivery(text, 'uri' in source ? source.uri : undefined)),
  }));

  return (
    <PhoneWebView<object>
      ref={view}
      {...('uri' in source ? { source, ...openPage } : closedPage(source))}
      style={{ flex: 1 }}
      cacheEnabled={cached}
      sharedCookiesEnabled={cached}
      // A page that may scroll by itself leaves no swipe to the screen that it lies in.
      nestedScrollEnabled={!isWhole}
      scrollEnabled={!isWhole}
      hideKeyboardAccessoryView={isEditor}
      keyboardDisplayRequiresUserAction={!isEditor}
      onMessage={({ nativeEvent: { data, url } }) => onMessage?.(data, originOf(url) ?? 'null')}
      onLoad={onLoad}
      onError={onFail}
      onHttpError={onFail}
      // The phone may end a page's process to win memory, which leaves it blank.
      onRenderProcessGone={onFail}
      onContentProcessDidTerminate={onFail}
    />
  );
}

/** Of pictures, some have addresses without "https" from earlier years: Android would leave those out. */
const openPage: PhoneProps = {
  androidLayerType: 'hardware',
  mixedContentMode: 'compatibility',
  decelerationRate: 'normal', // an iPhone would stop a page's scrolling sooner than that of the app
  // Only the user's own input is trusted, none that the page's scripts make up.
  injectedJavaScript: `addEventListener('input', ({ isTrusted }) => {
    if (isTrusted) ReactNativeWebView.postMessage('{"hasInput":true}');
  }, true);
  true;`,
};

/** Pages listen where each platform's web view has always spoken: at the document on Android, at the window on iOS. */
function delivery(text: string, page: string | undefined) {
  const target = settings.os === 'android' ? 'document' : 'window';
  const isThere = page === undefined ? true : `location.origin === ${JSON.stringify(originOf(page))}`;
  return `if (${isThere}) ${target}.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(text)} })); true;`;
}

/** The page's policy lets no script run; it doesn't hold for the one that the phone puts in. */
function closedPage({ html, script }: { html: string; script?: string }): PhoneProps {
  return {
    source: { html: closedHtml(html, "'none'") },
    injectedJavaScript: script && `${script}\n;true;`,
    // Its links lead nowhere: a page that took its place would be heard as if it were this one.
    originWhitelist: ['*'],
    setSupportMultipleWindows: false,
    onShouldStartLoadWithRequest: ({ url, isTopFrame }) => !isTopFrame || url.startsWith('about:'),
  };
}
