import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet } from 'react-native';

/** For a header that lies on a picture: it turns white when the page below scrolls, which tells `onScroll`. */
export function useFadingHeader() {
  const navigation = useNavigation();
  const [offset] = useState(() => new Animated.Value(0));
  useLayoutEffect(() => {
    const opacity = offset.interpolate({ inputRange: [0, 50], outputRange: [0, 1], extrapolate: 'clamp' });
    navigation.setOptions({ headerBackground: () => <Animated.View style={[styles.ground, { opacity }]} /> });
  }, [navigation, offset]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    offset.setValue(nativeEvent.contentOffset.y);
  return { onScroll, scrollEventThrottle: 16 };
}

const styles = StyleSheet.create({ ground: { ...StyleSheet.absoluteFill, backgroundColor: '#fff' } });
