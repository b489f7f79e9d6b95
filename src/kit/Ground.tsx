import { Image, type ImageProps, StyleSheet } from 'react-native';

/** A picture that fills its parent, padding and all, behind what follows there. */
export const Ground = (props: Omit<ImageProps, 'style'>) => <Image {...props} style={styles.ground} />;

const styles = StyleSheet.create({
  // "100%" leaves the padding out on a phone, and without a size the picture has its own.
  ground: { ...StyleSheet.absoluteFill, width: 'auto', height: 'auto' },
});
