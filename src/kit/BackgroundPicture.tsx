import { Image, type ImageProps, StyleSheet } from 'react-native';

/** A background picture: fills its parent including the padding, behind the siblings that follow it. */
export const BackgroundPicture = (props: Omit<ImageProps, 'style'>) => <Image {...props} style={styles.ground} />;

const styles = StyleSheet.create({
  // On a phone "100%" is the size without the padding, and without any size the picture would keep its own.
  ground: { ...StyleSheet.absoluteFill, width: 'auto', height: 'auto' },
});
