import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Icon, Picture, Pressable, Text } from '#/kit';
import type { ContentItem } from '#/screens/discover/requests';
import { px, themeColors, unitWidth } from '#/theme';
import { formatNumber } from '#/utils/numbers';
import { getVideoThumbnail, imageThumbnail } from '#/utils/thumbnails';
import { CARD_WIDTH, coverHeight, feedCard } from './card';
import { splitAtKeyword } from './splitAtKeyword';

type Props = { item: ContentItem; keyword?: string; onPress: () => void };

export function ContentCard({ item, keyword, onPress }: Props) {
  const { title, subtitle, tags, pv, contentType } = item;
  const height = coverHeight(item);
  const picture = pictureOf(item, height);
  const views = formatNumber(pv);
  const isFilm = contentType === 2;
  return (
    <Pressable role="link" aria-label={title} onPress={onPress} style={feedCard}>
      {(picture || isFilm) && (
        <Picture uri={picture} width={CARD_WIDTH} height={height}>
          {isFilm && (
            <View role="img" aria-label="视频" style={styles.film}>
              <Image source={commonImages.playerIcon} style={styles.play} />
            </View>
          )}
        </Picture>
      )}
      <View style={styles.texts}>
        <Text variant="h3" numberOfLines={2}>
          {splitAtKeyword(title, keyword).map((part, index) =>
            index % 2 === 1 ? (
              // biome-ignore lint/suspicious/noArrayIndexKey: a part has no id but its position
              <Text key={index} variant="h3" color="accentText">
                {part}
              </Text>
            ) : (
              part
            ),
          )}
        </Text>
        {Boolean(subtitle) && (
          <Text variant="p4" color="gray300" numberOfLines={1}>
            {subtitle}
          </Text>
        )}
        <View style={styles.foot}>
          <View style={styles.tags}>
            {tags?.slice(0, 2).map(({ tagId, tagName }) => (
              <Text key={tagId} variant="p5" color="gray400" numberOfLines={1} style={styles.tag}>
                {tagName}
              </Text>
            ))}
          </View>
          {Boolean(views) && (
            <>
              <Icon name="eye" size={px(12)} color={themeColors.gray300} />
              <Text variant="p5" color="gray300">
                {views}
              </Text>
            </>
          )}
        </View>
      </View>
    </Pressable>
  );
}

function pictureOf({ cover, contentType, video }: ContentItem, height: number) {
  if (cover) return imageThumbnail(cover, 2 * Math.round(CARD_WIDTH), 2 * Math.round(height));
  return contentType === 2 ? getVideoThumbnail(video) : undefined;
}

const styles = StyleSheet.create({
  film: { position: 'absolute', top: px(6), right: px(6) },
  play: { width: px(24), height: px(24) },
  texts: { gap: px(4), padding: 16 * unitWidth },
  foot: { flexDirection: 'row', alignItems: 'center', gap: px(3), minHeight: px(16) },
  tags: { flex: 1, flexDirection: 'row', gap: px(4), overflow: 'hidden' },
  tag: {
    flexShrink: 1,
    paddingHorizontal: px(4),
    paddingVertical: px(1),
    borderRadius: px(3),
    backgroundColor: themeColors.gray50,
  },
});
