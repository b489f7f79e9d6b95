/*
 * Lays out album covers in a wrapping row and reports the pressed one to its parent. It keeps no
 * state; `size` picks one of two fixed formats for the whole row.
 */
import { StyleSheet, View } from 'react-native';
import { Empty, Picture, Pressable, Text } from '#/kit';
import type { OwnArchive } from '#/screens/growthArchives/requests/archives';
import { px, unitWidth } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';

/** In units of the design. */
const sizes = { large: { width: 240, height: 310 }, small: { width: 200, height: 260 } };

type Props = {
  archives: readonly OwnArchive[];
  /**
   * One of the keys of `sizes`, so a format added there is accepted here without further changes.
   */
  size: keyof typeof sizes;
  /**
   * Receives the whole archive, not just its id.
   */
  onPress: (archive: OwnArchive) => void;
};

/** The covers of albums, each with its number of pages. */
export function Covers({ archives, size, onPress }: Props) {
  // These are design units. The thumbnail is requested with them as they are, while the layout
  // multiplies them by `unitWidth`: a small cover asks for 200 by 260, and at a `unitWidth` of 0.5
  // it is drawn 100 by 130.
  const { width, height } = sizes[size];
  if (archives.length === 0) return <Empty />;
  return (
    <View style={styles.covers}>
      {archives.map((archive) => (
        <Pressable
          key={archive.id}
          onPress={() => onPress(archive)}
          style={[styles.album, { width: width * unitWidth }]}
        >
          <Picture uri={imageThumbnail(archive.cover, width, height)} height={height * unitWidth} radius={px(8)}>
            <View style={styles.label}>
              <Text variant="p5" color="white">
                {archive.totalPage}页
              </Text>
            </View>
          </Picture>
          <Text variant="p3" textAlign="center" numberOfLines={3}>
            {archive.name}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

/**
 * The page number lies over the lower right corner of the cover. The width of an album isn't set
 * here because it depends on `size`.
 */
const styles = StyleSheet.create({
  covers: { flexDirection: 'row', flexWrap: 'wrap', gap: px(16) },
  album: { gap: px(6) },
  label: {
    position: 'absolute',
    right: px(6),
    bottom: px(6),
    paddingVertical: px(2),
    paddingHorizontal: px(6),
    borderRadius: px(4),
    backgroundColor: 'rgba(0, 0, 0, .45)',
  },
});
