import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { themeColors } from '#/theme';

/** The icon of a tab from a feature's pictures: `tab1`, or `tab1Active` for the current tab. */
export const tabPicture =
  <Name extends string>(images: Record<Name | `${Name}Active`, ImageSourcePropType>, name: Name) =>
  ({ isFocused, size }: { isFocused: boolean; size: number }) => (
    <Image
      source={isFocused ? images[`${name}Active`] : images[name]}
      style={[{ width: size, height: size }, isFocused && styles.active]}
    />
  );

// The pictures don't exist in all colours of the theme, so they are tinted.
const styles = StyleSheet.create({ active: { tintColor: themeColors.primary200 } });
