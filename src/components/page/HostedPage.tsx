import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeaderLine } from '#/components/navigation/HeaderLine';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { WebView } from '#/device/webView';
import type { WebViewHandle } from '#/device/webViewTypes';
import { Empty, ErrorBlock } from '#/kit';
import { blockedReason } from '#/services/pageRequests';
import { userStore } from '#/store/userStore';
import { isOwnPage } from '#/utils/origin';
import { readRecord } from '#/utils/readRecord';
import { Loading } from './Loading';
import { type LoginMethod, usePageLogin } from './usePageLogin';

export type HostedPageHandle = {
  /** Sends an object as JSON, and a text unchanged. Sends nothing to a foreign page. */
  post(message: object | string): void;
};

type Props = {
  /** The page's full address: webUrl`/notice/preview`, or a link from elsewhere. */
  link: string;
  /** How the page gets the user's login. */
  token?: LoginMethod;
  /** The page is the same for every child. */
  isForAnyChild?: boolean;
  /** Called with each object that the page posts. Check its values before you use them: they come from the page. */
  onMessage?: (message: Record<string, unknown>) => void;
  /** Called with each text that the page posts and that isn't such an object. */
  onText?: (text: string) => void;
  /** The app sends the page its content when the page posts `loaded`. Until then the page is blank and counts as loading. */
  isFilled?: boolean;
  /** The page has its own header. Until it has loaded, the app shows a header with a back button. */
  hasOwnHeader?: boolean;
  /**
   * Asked before the user leaves the page after entering something there: says what may be lost, such as "申请可能尚未提交". When
   * the page says that its work is done, close it by `usePage`, which doesn't ask.
   */
  unsaved?: string;
  /** Covers the page with this text, which says why it can't be used now. The page stays mounted, with the user's input. */
  blockedMessage?: string;
  /** Shown if the page can't be loaded and its server doesn't say why. */
  failure?: string;
  /** Called when the page is reloaded, after a failure or for a renewed login: the user's input there is lost. */
  onRetry?: () => void;
  /** Called when the page can't be loaded: the user hasn't read it. */
  onFail?: () => void;
  /** Keeps the page's cache and cookies for the next time. */
  cached?: boolean;
  /** The page is a text editor: the keyboard opens without a tap, and has no toolbar above it. */
  isEditor?: boolean;
  /** The page is shown in its full height: a swipe on it scrolls the screen around it. */
  hasFullHeight?: boolean;
  ref?: Ref<HostedPageHandle>;
};

/**
 * A page of the brand's mobile site, or any other web page. Only the brands' own pages get the token and exchange messages with
 * the screen. Any other page is only shown, even if the user has come to it by a link on an own page. Put a page with input
 * fields into a `KeyboardArea`.
 */
export function HostedPage({ isForAnyChild, blockedMessage, onRetry, ...props }: Props) {
  const { link, token } = props;
  // A page with the token sends its own requests, which the platform answers for the child selected in the host.
  const request = { url: link, method: 'get', isForAnyChild };
  const otherChild = userStore((user) => (token && isOwnPage(link) ? blockedReason(request, { user }) : undefined));
  const message = otherChild ?? blockedMessage;
  const [attempt, setAttempt] = useState(0);
  // The page is first mounted when its child is selected in the host. After that it stays mounted, below the message if there
  // is one.
  const [mountedAttempt, setMountedAttempt] = useState<number>();
  if (!otherChild && mountedAttempt !== attempt) setMountedAttempt(attempt);
  const retry = () => {
    setAttempt(attempt + 1);
    onRetry?.();
  };
  return (
    <View style={{ flex: 1 }}>
      {mountedAttempt === attempt && <Page key={`${attempt} ${link}`} {...props} onRetry={retry} />}
      {message && <Empty emptyText={message} style={styles.message} />}
    </View>
  );
}

type PageProps = Omit<Props, 'isForAnyChild' | 'blockedMessage'> & { onRetry: () => void };

function Page({
  link,
  token,
  onMessage,
  onText,
  isFilled = false,
  hasOwnHeader = false,
  unsaved,
  failure,
  onRetry,
  onFail,
  ref,
  ...options
}: PageProps) {
  const page = useRef<WebViewHandle>(null);
  const [isLoaded, setIsLoaded] = useState(false);
  const [failed, setFailed] = useState<{ status?: number }>();
  const [hasInput, setHasInput] = useState(false);
  /** Messages that wait until the page has its content, such as a picture that was chosen while the phone ended the page. */
  const pendingMessages = useRef<string[] | undefined>(isFilled ? [] : undefined);
  const login = usePageLogin(link, token, page, onRetry);
  const fail = async (status?: number) => {
    setFailed({ status });
    onFail?.();
    if (await login.isRenewed()) onRetry();
  };

  useImperativeHandle(ref, () => ({
    post: (message) => {
      if (!isOwnPage(link)) return;
      const text = typeof message === 'string' ? message : JSON.stringify(message);
      if (pendingMessages.current) pendingMessages.current.push(text);
      else page.current?.post(text);
    },
  }));
  const handleMessage = (text: string, origin: string) => {
    if (!isOwnPage(origin)) return;
    setIsLoaded(true); // even if its pictures are still loading
    const message = readRecord(text);
    if (message?.hasInput) setHasInput(true);
    else if (message?.isTouched) login.askHost();
    else if (message) {
      const waiting = message.loaded === true ? pendingMessages.current : undefined;
      if (waiting) pendingMessages.current = undefined;
      onMessage?.(message); // sends the page its content
      for (const each of waiting ?? []) page.current?.post(each);
    } else onText?.(text);
  };

  if (failed || !/^https?:/i.test(link)) {
    return (
      <>
        {hasOwnHeader && <HeaderLine />}
        <ErrorBlock text={reasonOf(failed?.status, failure)} onRetry={onRetry} />
      </>
    );
  }
  return (
    <View style={{ flex: 1 }}>
      <WebView
        ref={page}
        source={login.source}
        onMessage={handleMessage}
        onLoad={() => {
          if (!isFilled) setIsLoaded(true);
          login.renew();
        }}
        onFail={fail}
        onGone={onRetry}
        {...options}
      />
      {unsaved && hasInput && <Unsaved text={unsaved} />}
      {!isLoaded && <Loading onRetry={onRetry} />}
      {!isLoaded && hasOwnHeader && (
        <View style={styles.header}>
          <HeaderLine />
        </View>
      )}
    </View>
  );
}

/** Names the connection as the reason only if there was no response at all. */
function reasonOf(status: number | undefined, failure: string | undefined) {
  const reason = status && reasons[status];
  return reason || failure || (status ? '网页加载失败，请稍后再试' : '网页加载失败，请检查网络连接');
}

const reasons: Record<number, string> = {
  401: '登录已失效，请重新登录',
  403: '没有权限查看此页面',
  404: '页面不存在或已被删除',
  410: '页面不存在或已被删除',
};

function Unsaved({ text }: { text: string }) {
  useUnsavedChanges(true, text);
  return null;
}

const styles = StyleSheet.create({
  message: { ...StyleSheet.absoluteFill, backgroundColor: '#fff' },
  header: { position: 'absolute', zIndex: 10_000 }, // above `Loading`
});
