import { type ReactNode, useEffect, useState } from 'react';
import {
  type DimensionValue,
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { themeColors } from '#/theme';
import { BackgroundPicture } from './BackgroundPicture';
import { useAttempts } from './brokenPictures';
import { Icon } from './Icon';

type Props = {
  /** Loaded as it is: for a thumbnail, pass the thumbnail's address. An empty address shows the fallback. */
  uri?: string | null;
  fallback?: ImageSourcePropType;
  width?: DimensionValue;
  /** Without it the picture keeps its own proportions. */
  height?: DimensionValue;
  /** "cover" fills the box and crops, "contain" shows the whole picture. */
  fit?: 'cover' | 'contain';
  radius?: number;
  /** What a screen reader says; a picture without it is decoration. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  /** Lies over the picture. */
  children?: ReactNode;
};

/** A picture from the net, with a grey placeholder while it loads. If loading fails, it shows the fallback and tries again. */
export function Picture({
  uri: address,
  fallback,
  width = '100%',
  height,
  fit = 'cover',
  radius = 0,
  label,
  style,
  children,
}: Props) {
  const uri = address ?? '';
  const { attempt, isLoaded, isBroken, ...imageEvents } = useAttempts(uri);
  const aspectRatio = useProportions(height === undefined ? uri : '', attempt);
  const isMissing = uri === '' || isBroken;

  return (
    <View
      style={[
        { width, height, aspectRatio, borderRadius: radius, overflow: 'hidden' },
        !isLoaded && !(isMissing && fallback) && styles.placeholder,
        style,
      ]}
    >
      {isMissing && fallback && <BackgroundPicture source={fallback} resizeMode={fit} aria-label={label} />}
      {isBroken && !fallback && (
        <View style={styles.brokenIcon}>
          <Icon name="image-broken" size={20} color={themeColors.gray200} />
        </View>
      )}
      {uri !== '' && (
        <BackgroundPicture
          key={`${attempt} ${uri}`} // a new element, so that late events of the previous picture don't count for this one
          source={{ uri }}
          resizeMode={fit}
          aria-label={isBroken && fallback ? undefined : label}
          {...imageEvents}
        />
      )}
      {children}
    </View>
  );
}

function useProportions(uri: string, attempt: number) {
  const [known, setKnown] = useState<{ uri: string; ratio: number }>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: after an error the size is read again with the next attempt
  useEffect(() => {
    let isCurrent = uri !== '';
    if (isCurrent)
      Image.getSize(
        uri,
        (width, height) => isCurrent && setKnown({ uri, ratio: width / height }),
        () => {},
      );
    return () => {
      isCurrent = false;
    };
  }, [uri, attempt]);
  if (uri === '') return undefined;
  return known?.uri === uri ? known.ratio : 1.5;
}

const styles = StyleSheet.create({
  placeholder: { backgroundColor: themeColors.gray50 },
  brokenIcon: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
