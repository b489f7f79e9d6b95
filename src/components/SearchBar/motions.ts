import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';
import { Easing, useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';

export const springConfig = {
  stiffness: 1000,
  damping: 500,
  mass: 3,
  overshootClamping: true,
  restDisplacementThreshold: 0.01,
  restSpeedThreshold: 0.01,
};

export const timingConfig = { duration: 250, easing: Easing.bezier(0.25, 0.1, 0.25, 1) };

/** How the parts of a search bar make room for each other; all of it runs without the script. */
export function useMotions({ hasText, cancelButton }: { hasText: boolean; cancelButton: boolean }) {
  const { width } = useWindowDimensions();
  const isFocus = useSharedValue(false);
  const clearButton = useSharedValue(hasText);
  const cancelButtonWidth = useSharedValue(40);

  const fieldStyle = useAnimatedStyle(() => ({
    marginRight: cancelButton ? withSpring(isFocus.value ? cancelButtonWidth.value + 8 : 0, springConfig) : 0,
  }));
  const clearStyle = useAnimatedStyle(() => {
    const shown = withTiming(isFocus.value && clearButton.value ? 1 : 0, timingConfig);
    return { opacity: shown, transform: [{ scale: shown }] };
  });
  const cancelStyle = useAnimatedStyle(() => {
    const shown = withTiming(isFocus.value ? 1 : 0, timingConfig);
    const aside = isFocus.value ? 0 : withTiming(width, { duration: 650 });
    return { opacity: shown, transform: [{ translateX: aside }, { scale: shown }] };
  });

  const measureCancel = ({ nativeEvent }: LayoutChangeEvent) => {
    cancelButtonWidth.value = nativeEvent.layout.width;
  };
  return { isFocus, clearButton, fieldStyle, clearStyle, cancelStyle, measureCancel };
}
