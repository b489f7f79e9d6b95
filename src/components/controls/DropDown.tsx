import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View, type ViewStyle } from 'react-native';
import { DOUBLE_TAP, Overlay, Pressable } from '#/kit';
import { nativeDriver } from '#/kit/nativeDriver';

const easeOut = Easing.bezier(0.25, 0.1, 0.25, 1);
/** The panel need not reach the end of its way: the layer goes a moment earlier. */
const GONE_AFTER = 455;

type Props = { dropDown: ReturnType<typeof useDropDown>; style?: ViewStyle; children: ReactNode };

/** A panel that drops over what it is placed in, which it darkens. What lies above, such as the header, stays usable. */
export function DropDown({ dropDown: { isOpen, mask, panel, close }, style, children }: Props) {
  if (!isOpen) return null;
  const translateY = panel.interpolate({ inputRange: [0, 1], outputRange: [-600, -1] });
  return (
    <View style={styles.layer}>
      {/* Hears the back key. */}
      <Overlay isModal={false} onBack={close}>
        {null}
      </Overlay>
      <Animated.View style={[styles.mask, { opacity: mask }]}>
        <Pressable role="none" activeOpacity={1} style={{ flex: 1 }} onPress={close} />
      </Animated.View>
      <Animated.View style={[styles.panel, style, { transform: [{ translateY }] }]}>{children}</Animated.View>
    </View>
  );
}

/** How a `DropDown` stands: `mask` and `panel` run from 0 to 1. */
export function useDropDown() {
  const [isOpen, setIsOpen] = useState(false);
  const [mask] = useState(() => new Animated.Value(0));
  const [panel] = useState(() => new Animated.Value(0));
  const openedAt = useRef(Number.NEGATIVE_INFINITY);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const move = (value: Animated.Value, toValue: number, duration: number, delay: number) =>
    Animated.timing(value, {
      toValue,
      duration,
      delay,
      easing: toValue ? easeOut : Easing.linear,
      useNativeDriver: nativeDriver,
    }).start();

  const open = () => {
    openedAt.current = performance.now();
    setIsOpen(true);
    move(mask, 1, 450, 150);
    move(panel, 1, 450, 200);
  };
  /** Without motion; it then opens again without one too. */
  const shut = () => {
    if (performance.now() - openedAt.current < DOUBLE_TAP) return; // by the second tap of the two that opened it
    clearTimeout(timer.current);
    setIsOpen(false);
    mask.setValue(1);
    panel.setValue(1);
  };
  const close = () => {
    move(mask, 0, 250, 100);
    move(panel, 0, 450, 200);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      setIsOpen(false);
      panel.setValue(0);
    }, GONE_AFTER);
  };
  return { isOpen, mask, panel, toggle: isOpen ? shut : open, close };
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 9, overflow: 'hidden' },
  mask: { ...StyleSheet.absoluteFill, backgroundColor: '#383838' },
  panel: { backgroundColor: '#fff' },
});
