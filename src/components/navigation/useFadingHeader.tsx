import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet } from 'react-native';
import { lightTheme } from '#/theme';

type Options = {
  /** The header's colour after scrolling. */
  color?: string;
  /** How far the content scrolls until the header has this colour. */
  distance?: number;
  /** A light title that appears with the colour. Without it, the stack's own title is visible from the beginning. */
  title?: string;
};

/**
 * For a transparent header over a picture: it turns white as the content scrolls under it. Returns the scroll view's
 * `onScroll`.
 */
export function useFadingHeader({ color = '#fff', distance = 50, title }: Options = {}) {
  const navigation = useNavigation();
  const [offset] = useState(() => new Animated.Value(0));
  useLayoutEffect(() => {
    const opacity = offset.interpolate({ inputRange: [0, distance], outputRange: [0, 1], extrapolate: 'clamp' });
    navigation.setOptions({
      headerBackground: () => <Animated.View style={[styles.ground, { backgroundColor: color, opacity }]} />,
      ...(title && {
        headerTitle: () => (
          <Animated.Text allowFontScaling={false} style={[styles.title, { opacity }]}>
            {title}
          </Animated.Text>
        ),
      }),
    });
  }, [navigation, offset, color, distance, title]);
  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => offset.setValue(nativeEvent.contentOffset.y);
}

const styles = StyleSheet.create({
  ground: StyleSheet.absoluteFill,
  title: { ...lightTheme.textVariants.p0, fontWeight: '600', color: '#fff' },
});
