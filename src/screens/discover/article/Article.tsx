import { useNavigation } from '@react-navigation/native';
import { useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { Loading } from '#/components/page/Loading';
import { WebView } from '#/device/webView';
import type { PageScroll, WebViewHandle } from '#/device/webViewTypes';
import type { SheetHandle } from '#/kit';
import { type ContentDetail, collectToggle, likesToggle } from '#/screens/discover/requests';
import { Analytics } from '#/services/analytics/Analytics';
import { reportTask } from '#/services/reportTask';
import type { Id } from '#/services/serviceAddresses';
import { isTeacher } from '#/utils/build';
import { isRecord, readRecord } from '#/utils/readRecord';
import { articlePage } from './articlePage';
import { articleScript } from './articleScript';
import { FilesView } from './FilesView';
import type { DetailAdMetrics } from './nearBottom';
import { useDetailAd } from './useDetailAd';
import { useMark } from './useMark';
import { useOpenFile } from './useOpenFile';
import { useOpenTask } from './useOpenTask';

type Props = {
  contentId: Id;
  detail: Partial<ContentDetail>;
  /** The baby task that belongs to the article. */
  task?: { id: Id; content: string };
  coinEnabled: boolean;
  /** Reading the article to its end earns red flowers. */
  isTask: boolean;
};

/** Shows the article as a web page, and handles the taps on it. */
export function Article({ contentId, detail, task, coinEnabled, isTask }: Props) {
  // Memoized: a new source would reload the page and scroll it back to the top.
  const source = useMemo(() => ({ html: articlePage(detail, task), script: articleScript }), [detail, task]);
  const [isLoaded, setIsLoaded] = useState(false);
  const isRead = useRef(false);
  const page = useRef<WebViewHandle>(null);
  const like = useMark({
    isOn: Boolean(detail.isLike),
    send: (isOn) => likesToggle({ contentId, likeStatus: isOn ? 1 : 0 }),
    successes: { on: '点赞成功', off: '取消成功' },
    showStored: (isOn) => page.current?.post(JSON.stringify({ mark: 'like', isOn })),
  });
  const collect = useMark({
    isOn: Boolean(detail.isFav),
    send: (isOn) => collectToggle({ contentId, favStatus: isOn ? 1 : 0 }),
    successes: { on: '收藏成功', off: '取消成功' },
    showStored: (isOn) => page.current?.post(JSON.stringify({ mark: 'collect', isOn })),
  });
  const openFile = useOpenFile(contentId, detail, coinEnabled);
  const openTask = useOpenTask(coinEnabled);

  const [transferFileId, setTransferFileId] = useState('');
  const folderSheet = useRef<SheetHandle>(null);
  const transfer = (id: string) => {
    Analytics.track('resource_detailpage_transfer');
    setTransferFileId(id);
    folderSheet.current?.show();
  };

  const { measure, ad } = useDetailAd(page);

  const navigation = useNavigation();
  const onMessage = (text: string) => {
    const { type, data } = readRecord(text) ?? {};
    if (type === 'like') void like(data === true);
    if (type === 'collect') void collect(data === true);
    if (type === 'shareRoom' && isTeacher) transfer(String(data));
    if (type === 'detailAdMetrics' && isRecord(data)) measure(data as DetailAdMetrics);
    if (!navigation.isFocused()) return; // the second tap of a double tap
    if (type === 'fileView') openFile(String(data));
    if (type === 'task' && task) openTask(task.id);
  };
  const onScroll = (measures: PageScroll) => {
    const isAtEnd = measure(measures);
    if (!isAtEnd || measures.offsetY <= 0 || !isTask || isTeacher || isRead.current) return;
    isRead.current = true;
    void reportTask('article_read');
  };
  return (
    <View style={{ flex: 1 }}>
      <WebView ref={page} source={source} onMessage={onMessage} onScroll={onScroll} onLoad={() => setIsLoaded(true)} />
      {ad}
      {!isLoaded && <Loading />}
      {isTeacher && <FilesView ref={folderSheet} fileId={transferFileId} />}
    </View>
  );
}
