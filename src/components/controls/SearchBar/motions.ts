import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { springConfig, timingConfig } from './motionConfigs';

/** Takes the styles of `useMotions`. */
export const MovingView = Animated.View;

const timing = { duration: timingConfig.duration, easing: Easing.bezier(...timingConfig.curve) };

/** Animates the parts of a search bar as they make room for each other. The animations run on the UI thread. */
export function useMotions({ hasText, cancelButton }: { hasText: boolean; cancelButton: boolean }) {
  const { width } = useWindowDimensions();
  const isFocused = useSharedValue(false);
  const isFilled = useSharedValue(hasText);
  const cancelWidth = useSharedValue(40);

  const fieldStyle = useAnimatedStyle(() => ({
    marginRight: cancelButton ? withSpring(isFocused.value ? cancelWidth.value + 8 : 0, springConfig) : 0,
  }));
  const clearStyle = useAnimatedStyle(() => {
    const shown = withTiming(isFocused.value && isFilled.value ? 1 : 0, timing);
    return { opacity: shown, transform: [{ scale: shown }] };
  });
  const cancelStyle = useAnimatedStyle(() => {
    const shown = withTiming(isFocused.value ? 1 : 0, timing);
    const offset = isFocused.value ? 0 : withTiming(width, { duration: 650 });
    return { opacity: shown, transform: [{ translateX: offset }, { scale: shown }] };
  });

  const setFocused = (focused: boolean) => {
    isFocused.value = focused;
  };
  const setHasText = (filled: boolean) => {
    isFilled.value = filled;
  };
  const measureCancel = ({ nativeEvent }: LayoutChangeEvent) => {
    cancelWidth.value = nativeEvent.layout.width;
  };
  return { setFocused, setHasText, measureCancel, fieldStyle, clearStyle, cancelStyle };
}
