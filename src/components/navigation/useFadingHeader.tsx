import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet } from 'react-native';

/** How far the content scrolls until the header is white. */
const DISTANCE = 50;

/**
 * For a see-through header that lies on the screen's picture: it turns white while the content scrolls beneath it. The
 * answer is the scroll view's `onScroll`.
 */
export function useFadingHeader() {
  const navigation = useNavigation();
  const [offset] = useState(() => new Animated.Value(0));
  useLayoutEffect(() => {
    const opacity = offset.interpolate({ inputRange: [0, DISTANCE], outputRange: [0, 1], extrapolate: 'clamp' });
    navigation.setOptions({ headerBackground: () => <Animated.View style={[styles.ground, { opacity }]} /> });
  }, [navigation, offset]);
  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => offset.setValue(nativeEvent.contentOffset.y);
}

const styles = StyleSheet.create({ ground: { ...StyleSheet.absoluteFill, backgroundColor: '#fff' } });
