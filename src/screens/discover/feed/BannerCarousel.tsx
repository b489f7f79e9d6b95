import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAntiShake } from '#/components/controls/useAntiShake';
import { Picture, Pressable, ScrollView } from '#/kit';
import type { GirdEntry } from '#/screens/discover/requests';
import { Analytics } from '#/services/analytics/Analytics';
import { deviceWidth, unitWidth } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';
import { useOpenLink } from './useOpenLink';

const HEIGHT = 115;
const WIDTH = deviceWidth - 44 * unitWidth;

/** Banners to swipe through. */
export function BannerCarousel({ data, coinEnabled }: { data: readonly GirdEntry[]; coinEnabled: boolean }) {
  const openLink = useOpenLink(coinEnabled);
  const [offset, setOffset] = useState(0);
  const restingOffset = useAntiShake(offset); // a banner that only moves past isn't seen
  const title = data[Math.round(restingOffset / deviceWidth)]?.title;
  useEffect(() => {
    if (title !== undefined) Analytics.track('find_Xbanner_view', { title });
  }, [title]);
  if (data.length === 0) return null;

  const open = (entry: GirdEntry) => {
    Analytics.track('find_Xbanner_click', { title: entry.title });
    openLink(entry);
  };
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      snapToInterval={deviceWidth}
      decelerationRate="fast"
      scrollEventThrottle={100}
      onScroll={({ nativeEvent }) => setOffset(nativeEvent.contentOffset.x)}
    >
      {data.map((entry) => (
        <Pressable
          key={entry.title + entry.link}
          role="link"
          aria-label={entry.title}
          onPress={() => open(entry)}
          style={styles.page}
        >
          <Picture uri={imageThumbnail(entry.img, 2 * WIDTH, 2 * HEIGHT)} width={WIDTH} height={HEIGHT} radius={12} />
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { width: deviceWidth, alignItems: 'center' } });
