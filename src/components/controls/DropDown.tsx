import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View, type ViewStyle } from 'react-native';
import { BottomInset, isSecondTap, Overlay, Pressable } from '#/kit';
import { nativeDriver } from '#/kit/nativeDriver';

const easeOut = Easing.bezier(0.25, 0.1, 0.25, 1);
/** When a closing panel is removed, in ms: shortly before its animation ends. */
const CLOSE_TIME = 455;

type Props = {
  dropDown: ReturnType<typeof useDropDown>;
  style?: ViewStyle;
  /** The colour over the rest of the parent. The default hides it; a transparent colour only darkens it. */
  backdropColor?: string;
  children: ReactNode;
};

/** A panel that slides down over its parent, and covers the rest of it. What is above, such as the header, stays usable. */
export function DropDown({
  dropDown: { isOpen, mask, panel, close },
  style,
  backdropColor = '#383838',
  children,
}: Props) {
  if (!isOpen) return null;
  const translateY = panel.interpolate({ inputRange: [0, 1], outputRange: [-600, -1] });
  return (
    <View style={styles.layer}>
      {/* Handles the back key. */}
      <Overlay isModal={false} onBack={close}>
        {null}
      </Overlay>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: backdropColor, opacity: mask }]}>
        <Pressable role="none" activeOpacity={1} style={{ flex: 1 }} onPress={close} />
      </Animated.View>
      <Animated.View style={[styles.panel, style, { transform: [{ translateY }] }]}>
        {/* The panel doesn't reach the phone's bottom edge, so a list in it needs no room for the home indicator. */}
        <BottomInset value={0}>{children}</BottomInset>
      </Animated.View>
    </View>
  );
}

/** The state of a `DropDown`: `mask` and `panel` are animated from 0 (closed) to 1 (open). */
export function useDropDown() {
  const [isOpen, setIsOpen] = useState(false);
  const [mask] = useState(() => new Animated.Value(0));
  const [panel] = useState(() => new Animated.Value(0));
  /** Set while the panel is closing. */
  const closeTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const cancelClosing = () => {
    clearTimeout(closeTimer.current);
    closeTimer.current = undefined;
  };
  useEffect(() => () => clearTimeout(closeTimer.current), []);

  const animate = (value: Animated.Value, toValue: number, duration: number, delay: number) =>
    Animated.timing(value, {
      toValue,
      duration,
      delay,
      easing: toValue ? easeOut : Easing.linear,
      useNativeDriver: nativeDriver,
    }).start();

  const open = () => {
    cancelClosing();
    setIsOpen(true);
    animate(mask, 1, 450, 150);
    animate(panel, 1, 450, 200);
  };
  /** Closes without an animation; the next opening has none either. */
  const closeAtOnce = () => {
    setIsOpen(false);
    mask.setValue(1);
    panel.setValue(1);
  };
  const toggle = () => {
    if (isSecondTap()) return;
    if (isOpen && closeTimer.current === undefined) closeAtOnce();
    else open();
  };
  const close = () => {
    cancelClosing();
    animate(mask, 0, 250, 100);
    animate(panel, 0, 450, 200);
    closeTimer.current = setTimeout(() => {
      cancelClosing();
      setIsOpen(false);
      panel.setValue(0);
    }, CLOSE_TIME);
  };
  return { isOpen, mask, panel, toggle, close };
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 9, overflow: 'hidden' },
  panel: { backgroundColor: '#fff' },
});
