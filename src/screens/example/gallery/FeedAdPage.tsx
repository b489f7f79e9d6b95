import { useRef, useState } from 'react';
import { FeedAd, type FeedAdHandle } from '#/components/media/FeedAd';
import { Button, Text } from '#/kit';
import { deviceWidth, px } from '#/theme';
import { Example, GalleryPage } from './GalleryPage';

/** An advertisement of the host, with a log of its events. */
export function FeedAdPage() {
  const ad = useRef<FeedAdHandle>(null);
  const [position, setPosition] = useState(26);
  const [heard, setHeard] = useState<string[]>([]);
  const hear = (what: string) => () => setHeard((before) => [...before, what]);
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
          onAdLoaded={hear('已加载')}
          onAdDidShow={hear('已展示')}
          onAdClicked={hear('被点击')}
          onAdFailedLoad={hear('加载失败')}
          onAdClosed={hear('被关闭')}
          onSizeChange={(height) => hear(`高度${height}`)()}
        />
      </Example>
      <Example name="听到">
        <Text>{heard.join(' ')}</Text>
        <Button title="重新加载" type="secondary" onPress={() => ad.current?.reLoadAd()} />
        <Button title="换个位置" type="secondary" onPress={() => setPosition(position + 1)} />
      </Example>
    </GalleryPage>
  );
}
