/*
 * Lays out a row over the top of the picture, fading downwards. It keeps no state of its own: the
 * index from the caller gives both the number shown and the address that is saved.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { commonImages } from '#/assets/images/common';
import { Gradient, Pressable, Text } from '#/kit';
import { unitWidth } from '#/theme';
import { savePicture } from './savePicture';

type Props = {
  /**
   * Counts from 0, but is shown from 1: index 2 of 9 reads "3 / 9".
   */
  imageIndex?: number;
  total: number;
  download?: boolean;
  images: { url: string }[];
  onRequestClose: () => void;
};

/** The bar over the open picture: a back button, the picture's number, and a button to save the picture. */
export function ImageHeader({ imageIndex = 0, total, download, images, onRequestClose }: Props) {
  const insets = useSafeAreaInsets();
  // Undefined if the list is empty or the index is outside it; then there is no save button.
  const url = images[imageIndex]?.url;
  // The inset is added to the height and the content sits at the bottom, which keeps the buttons
  // below the status bar.
  return (
    <View style={[styles.bar, { height: insets.top + 60 }]}>
      <Gradient colors={['rgba(0,0,0,.6)', 'rgba(0,0,0,.45)', 'rgba(0,0,0,0)']} direction="down" />
      <Pressable aria-label="返回" hitSlop={10} onPress={onRequestClose} style={styles.button}>
        <Image source={commonImages.goBackLightIcon} style={styles.back} />
      </Pressable>
      {/* Workaround: React Native ignores `aria-live` on a `Text`. Use it when `Text` passes it on, as `View` does. */}
      <Text color="white" accessibilityLiveRegion="polite" style={styles.place}>{`${imageIndex + 1} / ${total}`}</Text>
      {download && url ? (
        <Pressable aria-label="保存图片" hitSlop={10} onPress={() => savePicture(url)} style={styles.button}>
          <Image source={commonImages.downIcon} style={styles.save} />
        </Pressable>
      ) : (
        <View style={styles.button} />
      )}
    </View>
  );
}

/**
 * `space-between` centres the number only while both sides are equally wide, so an empty view of
 * the button's size takes the place of a missing save button.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    paddingHorizontal: 30 * unitWidth,
    paddingBottom: 15,
  },
  button: { width: 50 * unitWidth, height: 50 * unitWidth, alignItems: 'center', justifyContent: 'center' },
  back: { width: 23 * unitWidth, height: 40 * unitWidth },
  save: { width: 50 * unitWidth, height: 50 * unitWidth },
  place: { fontSize: 28 * unitWidth, lineHeight: 50 * unitWidth },
});
