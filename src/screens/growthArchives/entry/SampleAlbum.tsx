import { Image, StyleSheet, View } from 'react-native';
import { growthArchivesImages } from '#/assets/images/growthArchives';
import { Picture, Pressable, Text } from '#/kit';
import { openSample } from '#/screens/growthArchives/guides';
import { settings } from '#/settings';
import { px } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';

const defaultCover = `${settings.mediaUrl}/prod/archives/theme/cover1.png`;

/** The cover of the class's albums. A tap opens a finished album as a sample. */
export function SampleAlbum({ cover }: { cover?: string }) {
  return (
    <Pressable onPress={openSample}>
      <Picture uri={imageThumbnail(cover || defaultCover, 240, 310)} style={styles.cover}>
        <View style={styles.label}>
          <Image source={growthArchivesImages.growthArchivesPreview} style={styles.icon} />
          <Text variant="p5" color="white">
            查看样册
          </Text>
        </View>
      </Picture>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  cover: { width: px(96), height: px(124), borderRadius: px(8) },
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: px(3),
    paddingVertical: px(3),
    paddingHorizontal: px(6),
    borderBottomRightRadius: px(8),
    backgroundColor: 'rgba(0, 0, 0, .45)',
  },
  icon: { width: px(12), height: px(12) },
});
