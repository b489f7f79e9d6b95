/*
 * Draws a cross that reports a tap through `onPress` and leaves the closing to its parent.
 */
import { Image, StyleSheet } from 'react-native';
import { circleOfFriendsImages } from '#/assets/images/circleOfFriends';
import { Pressable } from '#/kit';
import { unitWidth } from '#/theme';

/** The button that closes a dialog, in the corner of its card. */
export const CloseCross = ({ onPress }: { onPress: () => void }) => (
  <Pressable aria-label="关闭" hitSlop={10} onPress={onPress} style={styles.corner}>
    <Image source={circleOfFriendsImages.FriendsClose} style={styles.cross} />
  </Pressable>
);

/**
 * The absolute position refers to the parent, so this must be a direct child of the card.
 */
const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 24 * unitWidth, right: 24 * unitWidth },
  cross: { width: 36 * unitWidth, height: 36 * unitWidth },
});
