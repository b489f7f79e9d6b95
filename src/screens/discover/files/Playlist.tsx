/*
 * Renders one pressable row per file and keeps no choice of its own: `current` marks a row, and a
 * press on another one reports that file through `onChoose`. A film's row begins with a thumbnail,
 * a song's ends with an icon. The result is a bare array, so the parent has to supply the
 * scrolling.
 */
import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Icon, Picture, Pressable, Text } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { getVideoThumbnail } from '#/utils/thumbnails';

/**
 * The id is also the React key of the row, so it must be unique within the list.
 */
type PlaylistFile = { id: Id; url: string; name: string };

type Props = {
  files: readonly PlaylistFile[];
  /**
   * If no file has this id, no row is marked and each one can be chosen.
   */
  current: Id;
  isFilm: boolean;
  /**
   * Gets the whole file, so the caller has the new URL along with the id.
   */
  onChoose: (file: PlaylistFile) => void;
};

/** The films or songs of an article, to choose from. */
export const Playlist = ({ files, current, isFilm, onChoose }: Props) =>
  files.map((file) => {
    // Compared as strings, so that 12 and "12" count as the same id.
    const isCurrent = String(file.id) === String(current);
    return (
      <Pressable
        key={file.id}
        aria-label={file.name}
        aria-selected={isCurrent}
        onPress={() => !isCurrent && onChoose(file)}
        style={styles.row}
      >
        {isFilm && (
          <Picture
            uri={getVideoThumbnail(file.url)}
            width={px(112)}
            height={px(63)}
            radius={px(6)}
            style={styles.frame}
          >
            {isCurrent && (
              <View style={styles.shade}>
                <Text variant="p4" color="white">
                  正在播放
                </Text>
              </View>
            )}
            <Image source={commonImages.playerIcon} style={styles.badge} />
          </Picture>
        )}
        <Text variant="p1" numberOfLines={2} color={isCurrent ? 'accentText' : 'gray500'} style={styles.name}>
          {file.name}
        </Text>
        {!isFilm && (
          <Icon
            name={isCurrent ? 'pause-circle-fill' : 'play-circle-fill'}
            size={px(24)}
            color={isCurrent ? themeColors.primary200 : themeColors.gray200}
          />
        )}
      </Pressable>
    );
  });

/**
 * `shade` covers the whole thumbnail; `badge` is rendered after it and so stays on top.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    minHeight: px(52),
    paddingHorizontal: px(16),
    paddingVertical: px(6),
  },
  frame: { borderWidth: 1, borderColor: '#CDEBF5' },
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,.5)',
  },
  badge: { position: 'absolute', left: px(4), bottom: px(4), width: px(16), height: px(16) },
  name: { flex: 1 },
});
