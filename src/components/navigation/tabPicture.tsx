import { Image, type ImageSourcePropType } from 'react-native';

/** The icon of a tab from a feature's pictures: `tab1`, and `tab1Active` in front. */
export const tabPicture =
  <Name extends string>(images: Record<Name | `${Name}Active`, ImageSourcePropType>, name: Name) =>
  ({ isFocused, size }: { isFocused: boolean; size: number }) => (
    <Image source={isFocused ? images[`${name}Active`] : images[name]} style={{ width: size, height: size }} />
  );
