/*
 * Draws a square button with an icon over a title. While the caller is busy, a spinner replaces
 * the icon and presses are ignored, so no second file can be started.
 */
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { Pressable, Spinner, Text } from '#/kit';
import { px, themeColors } from '#/theme';

/**
 * `side` is used unchanged as width and height, without `px`, so any scaling is up to the caller.
 */
type Props = { title: string; icon: ImageSourcePropType; side: number; isBusy: boolean; onPress: () => void };

/** A tile among the files of a form that adds another file. */
export const AddTile = ({ title, icon, side, isBusy, onPress }: Props) => (
  <Pressable disabled={isBusy} onPress={onPress} style={[styles.tile, { width: side, height: side }]}>
    {isBusy ? <Spinner /> : <Image source={icon} style={styles.icon} />}
    <Text variant="p4" color="gray300">
      {title}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: px(4),
    borderRadius: px(8),
    backgroundColor: themeColors.tertiaryBackground,
  },
  icon: { width: px(24), height: px(24) },
});
