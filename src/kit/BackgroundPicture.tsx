import { Image, type ImageProps, StyleSheet } from 'react-native';

/** A background picture: fills its parent including the padding, behind the siblings that follow it. */
export const BackgroundPicture = (props: Omit<ImageProps, 'style'>) => <Image {...props} style={styles.fill} />;

const styles = StyleSheet.create({
  // "auto", because on a phone "100%" is the parent's size without its padding, and without any size the picture keeps its own.
  fill: { ...StyleSheet.absoluteFill, width: 'auto', height: 'auto' },
});
