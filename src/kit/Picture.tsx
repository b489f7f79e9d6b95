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

type Props = {
  /** An address, thumbnails included, is the caller's business; an empty one shows the fallback. */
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

/** A picture from the net: a grey plate until it has come, the fallback when it doesn't. */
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
  const [outcome, setOutcome] = useState<{ uri: string; hasFailed: boolean }>();
  const { hasFailed } = outcome?.uri === uri ? outcome : { hasFailed: undefined };
  const aspectRatio = useProportions(height === undefined ? uri : '');
  const isOwn = uri !== '' && !hasFailed;
  const source = isOwn ? { uri } : fallback;
  const end = (failed: boolean) => (isOwn ? () => setOutcome({ uri, hasFailed: failed }) : undefined);

  return (
    <View
      style={[
        { width, height, aspectRatio, borderRadius: radius, overflow: 'hidden' },
        ((isOwn && hasFailed === undefined) || !source) && { backgroundColor: themeColors.gray50 },
        style,
      ]}
    >
      {source && (
        <Image
          key={isOwn ? uri : ''} // what an earlier picture reports late is not about this one
          source={source}
          resizeMode={fit}
          aria-label={label}
          onLoad={end(false)}
          onError={end(true)}
          style={[StyleSheet.absoluteFill, { width: '100%', height: '100%' }]}
        />
      )}
      {children}
    </View>
  );
}

function useProportions(uri: string) {
  const [known, setKnown] = useState<{ uri: string; ratio: number }>();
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
  }, [uri]);
  if (uri === '') return undefined;
  return known?.uri === uri ? known.ratio : 1.5;
}
