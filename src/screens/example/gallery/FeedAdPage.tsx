import { useRef, useState } from 'react';
import { FeedAd, type FeedAdHandle } from '#/components/media/FeedAd';
import { Button, Text } from '#/kit';
import { deviceWidth, px } from '#/theme';
import { Example, GalleryPage } from './GalleryPage';

/** An advertisement of the host, with a log of its events. */
export function FeedAdPage() {
  const ad = useRef<FeedAdHandle>(null);
  const [position, setPosition] = useState(26);
  const [events, setEvents] = useState<string[]>([]);
  const logEvent = (event: string) => () => setEvents((before) => [...before, event]);
  return (
    <GalleryPage>
      <Example name="信息流广告" flush>
        <FeedAd
          ref={ad}
          placementId="preview-feed"
          scene="preview-scene"
          positionId={position}
          adWidth={deviceWidth - px(24)}
          adHeight={200}
          onAdLoaded={logEvent('已加载')}
          onAdDidShow={logEvent('已展示')}
          onAdClicked={logEvent('被点击')}
          onAdFailedLoad={logEvent('加载失败')}
          onAdClosed={logEvent('被关闭')}
          onSizeChange={(height) => logEvent(`高度${height}`)()}
        />
      </Example>
      <Example name="事件">
        <Text>{events.join(' ')}</Text>
        <Button title="重新加载" type="secondary" onPress={() => ad.current?.reLoadAd()} />
        <Button title="换个位置" type="secondary" onPress={() => setPosition(position + 1)} />
      </Example>
    </GalleryPage>
  );
}
