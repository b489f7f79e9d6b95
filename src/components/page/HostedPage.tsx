import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeaderLine } from '#/components/navigation/HeaderLine';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { WebView } from '#/device/webView';
import type { WebViewHandle } from '#/device/webViewTypes';
import { Empty, ErrorBlock } from '#/kit';
import { objectionTo } from '#/services/pageRequests';
import { userStore } from '#/store/userStore';
import { isOwnPage } from '#/utils/origin';
import { readRecord } from '#/utils/readRecord';
import { Loading } from './Loading';
import { type LoginWay, usePageLogin } from './usePageLogin';

export type HostedPageHandle = {
  /** A record goes out as JSON, a text as it stands. A foreign page gets neither. */
  post(message: object | string): void;
};

type Props = {
  /** The page's full address: webUrl`/notice/preview`, or a link from elsewhere. */
  link: string;
  /** How the page wants to learn who is signed in. */
  token?: LoginWay;
  /** The page with its token does the same whichever child the host follows. */
  isForAnyChild?: boolean;
  /** Hears the records that the page posts. What they hold is the page's word: look before you use it. */
  onMessage?: (message: Record<string, unknown>) => void;
  /** Hears whatever else the page posts. */
  onText?: (text: string) => void;
  /** The app fills the page as soon as that says `loaded`: one that has merely come is still blank. */
  isFilled?: boolean;
  /** The page draws its header itself: until it is there, the app offers the way back. */
  hasOwnHeader?: boolean;
  /**
   * What is lost with the page once the user has entered something there, such as "申请可能尚未提交": leaving it then asks first.
   * Where the page says that its work is done, close it by `usePage`.
   */
  unsaved?: string;
  /** Why it can't be used now, in words: it stays below them, with all that was done there. */
  objection?: string;
  /** Said where it can't be loaded, and its server doesn't tell why. */
  failure?: string;
  /** Runs when it is opened anew, after a failure or for a renewed login: what was done there is gone. */
  onRetry?: () => void;
  /** Runs when it can't be loaded: nobody has read it. */
  onFail?: () => void;
  /** Keeps what it has loaded, and its cookies, for the next time. */
  cached?: boolean;
  /** The page is a text editor: the keyboard opens without a tap, and no bar stands above it. */
  isEditor?: boolean;
  /** The page is shown in its full height: a swipe on it scrolls the screen that it lies in. */
  isWhole?: boolean;
  ref?: Ref<HostedPageHandle>;
};

/**
 * A page of the brand's mobile site, or any other web page. Only the brands' own pages get the token and speak with the
 * screen; another page, be it one that the user has moved on to, is shown and no more. One with fields to fill in lies in a
 * `KeyboardArea`.
 */
export function HostedPage({ isForAnyChild, objection, onRetry, ...props }: Props) {
  const { link, token } = props;
  // With the token it asks the platform by itself, which answers for the child that the host follows now.
  const request = { url: link, method: 'get', isForAnyChild };
  const otherChild = userStore((user) => (token && isOwnPage(link) ? objectionTo(request, { user }) : undefined));
  const words = otherChild ?? objection;
  const [attempt, setAttempt] = useState(0);
  // Each attempt begins as its own child's, and stays open below the words.
  const [opened, setOpened] = useState<number>();
  if (!otherChild && opened !== attempt) setOpened(attempt);
  const retry = () => {
    setAttempt(attempt + 1);
    onRetry?.();
  };
  return (
    <View style={{ flex: 1 }}>
      {opened === attempt && <Page key={`${attempt} ${link}`} {...props} onRetry={retry} />}
      {words && <Empty emptyText={words} style={styles.objection} />}
    </View>
  );
}

type PageProps = Omit<Props, 'isForAnyChild' | 'objection'> & { onRetry: () => void };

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
  const [isThere, setIsThere] = useState(false);
  const [failed, setFailed] = useState<{ status?: number }>();
  const [hasInput, setHasInput] = useState(false);
  /** What it is told before it is filled, such as the picture that the user chose while the phone ended the page before. */
  const early = useRef<string[] | undefined>(isFilled ? [] : undefined);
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
      if (early.current) early.current.push(text);
      else page.current?.post(text);
    },
  }));
  const hear = (text: string, origin: string) => {
    if (!isOwnPage(origin)) return;
    setIsThere(true); // though its pictures may still be on their way
    const message = readRecord(text);
    if (message?.hasInput) setHasInput(true);
    else if (message?.isTouched) login.askHost();
    else if (message) {
      const waiting = message.loaded === true ? early.current : undefined;
      if (waiting) early.current = undefined;
      onMessage?.(message); // which fills it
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
        onMessage={hear}
        onLoad={() => {
          if (!isFilled) setIsThere(true);
          login.renew();
        }}
        onFail={fail}
        onGone={onRetry}
        {...options}
      />
      {unsaved && hasInput && <Unsaved text={unsaved} />}
      {!isThere && <Loading onRetry={onRetry} />}
      {!isThere && hasOwnHeader && (
        <View style={styles.wayBack}>
          <HeaderLine />
        </View>
      )}
    </View>
  );
}

/** Only a page that nobody answers for is a matter of the connection. */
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
  objection: { ...StyleSheet.absoluteFill, backgroundColor: '#fff' },
  wayBack: { position: 'absolute', zIndex: 10_000 }, // above the layer that says that it loads
});
