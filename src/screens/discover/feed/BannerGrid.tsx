import { StyleSheet, View } from 'react-native';
import { Picture, Pressable, Text } from '#/kit';
import type { GirdEntry } from '#/screens/discover/requests';
import { Analytics } from '#/services/analytics/Analytics';
import { deviceWidth, unitWidth } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';
import { useOpenLink } from './useOpenLink';

/** As many as one row has room for. */
const COUNT = 5;

/** Quick links. */
export function BannerGrid({ data, coinEnabled }: { data: readonly GirdEntry[]; coinEnabled: boolean }) {
  const openLink = useOpenLink(coinEnabled);
  if (data.length === 0) return null;
  const open = (entry: GirdEntry) => {
    Analytics.track('Find_Xquicklink_click', { Find_quicklink_name: entry.title });
    openLink(entry);
  };
  return (
    <View style={styles.row}>
      {data.slice(0, COUNT).map((entry) => (
        <Pressable key={entry.title + entry.link} role="link" onPress={() => open(entry)} style={styles.entry}>
          <Picture uri={imageThumbnail(entry.img, 100, 100)} width={50} height={50} radius={25} />
          <Text fontSize={26 * unitWidth} numberOfLines={1} adjustsFontSizeToFit style={styles.title}>
            {entry.title}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: 7.5 },
  entry: { width: (deviceWidth - 15) / COUNT, height: 80, alignItems: 'center', justifyContent: 'center', gap: 4 },
  title: { maxWidth: '96%' },
});
