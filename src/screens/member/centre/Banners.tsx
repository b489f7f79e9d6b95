import { StyleSheet, View } from 'react-native';
import { useRequest } from '#/components/requests/useRequest';
import { Carousel, Gradient, Picture, Pressable } from '#/kit';
import { getGirds } from '#/screens/discover/requests';
import { Analytics } from '#/services/analytics/Analytics';
import { launch } from '#/services/host';
import { settings } from '#/settings';
import { px, unitWidth } from '#/theme';

const HEIGHT = 600 * unitWidth;

/** Banners with news for members, or a default picture if there are none. */
export function Banners() {
  const { data = [] } = useRequest(getGirds, [{ position: 5, girdType: 2 }]);
  const placeholder = `${settings.mediaUrl}/production/app/member/bgmember.png`;
  const banners = data.length > 0 ? data : [{ title: '', img: placeholder, link: '' }];
  const open = (link: string) => {
    Analytics.track('vip_center_top_banner_click');
    launch(link);
  };
  return (
    <View>
      <Carousel
        items={banners}
        height={HEIGHT}
        isLoop
        renderItem={({ title, img, link }) => (
          <Pressable role="link" aria-label={title} disabled={!link} onPress={() => open(link)}>
            <Picture uri={img || placeholder} height={HEIGHT} />
          </Pressable>
        )}
      />
      <View pointerEvents="none" style={styles.shade}>
        <Gradient colors={['rgba(0,0,0,.4)', 'rgba(0,0,0,0)']} direction="down" />
      </View>
      <View pointerEvents="none" style={styles.veil}>
        <Gradient colors={['rgba(255,255,255,0)', '#FFFFFF']} direction="down" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps the white back button visible on any banner.
  shade: { position: 'absolute', top: 0, width: '100%', height: px(100) },
  veil: { position: 'absolute', bottom: 0, width: '100%', height: HEIGHT / 2 },
});
