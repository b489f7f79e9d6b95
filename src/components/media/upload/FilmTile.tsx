import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { DeleteBadge } from '#/components/media/DeleteBadge';
import type { MediaResource } from '#/components/media/mediaResource';
import { navigate } from '#/components/navigation/navigate';
import { Picture, Pressable } from '#/kit';
import { px } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';

type Props = { film: MediaResource; side: number; onRemove: () => void };

/** A film among a record's files; a tap plays it on a page of its own. */
export const FilmTile = ({ film: { url, cover }, side, onRemove }: Props) => (
  <View>
    <Pressable
      aria-label="播放视频"
      onPress={() => navigate('CommonStack', { screen: 'VideoPlayerScreen', params: { title: '视频预览', url } })}
    >
      <Picture uri={cover || imageThumbnail(url, 300, 300)} width={side} height={side} radius={px(8)}>
        <View style={styles.middle}>
          <Image source={commonImages.playerIcon} style={styles.icon} />
        </View>
      </Picture>
    </Pressable>
    <DeleteBadge label="删除视频" onPress={onRemove} />
  </View>
);

const styles = StyleSheet.create({
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  icon: { width: px(28), height: px(28) },
});
