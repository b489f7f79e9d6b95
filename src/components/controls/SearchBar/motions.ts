import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { springConfig, timingConfig } from './motionConfigs';

/** Takes the styles of `useMotions`. */
export const MovingView = Animated.View;

const timing = { duration: timingConfig.duration, easing: Easing.bezier(...timingConfig.curve) };

/** Animates the parts of a search bar as they make room for each other. The animations run on the UI thread. */
export function useMotions({ hasText, cancelButton }: { hasText: boolean; cancelButton: boolean }) {
  const { width } = useWindowDimensions();
  const isFocus = useSharedValue(false);
  const clearButton = useSharedValue(hasText);
  const cancelButtonWidth = useSharedValue(40);

  const fieldStyle = useAnimatedStyle(() => ({
    marginRight: cancelButton ? withSpring(isFocus.value ? cancelButtonWidth.value + 8 : 0, springConfig) : 0,
  }));
  const clearStyle = useAnimatedStyle(() => {
    const shown = withTiming(isFocus.value && clearButton.value ? 1 : 0, timing);
    return { opacity: shown, transform: [{ scale: shown }] };
  });
  const cancelStyle = useAnimatedStyle(() => {
    const shown = withTiming(isFocus.value ? 1 : 0, timing);
    const aside = isFocus.value ? 0 : withTiming(width, { duration: 650 });
    return { opacity: shown, transform: [{ translateX: aside }, { scale: shown }] };
  });

  const setFocused = (focused: boolean) => {
    isFocus.value = focused;
  };
  const setHasText = (filled: boolean) => {
    clearButton.value = filled;
  };
  const measureCancel = ({ nativeEvent }: LayoutChangeEvent) => {
    cancelButtonWidth.value = nativeEvent.layout.width;
  };
  return { setFocused, setHasText, measureCancel, fieldStyle, clearStyle, cancelStyle };
}
