import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Animated, KeyboardAvoidingView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ArrivalCover } from '#/kit/ArrivalCover';
import { nativeDriver } from '#/kit/nativeDriver';
import { useForeignKeyboard } from '#/kit/openKeyboard';
import { Pressable } from '#/kit/Pressable';
import { deviceHeight, px } from '#/theme';
import { CLOSING, OPENING } from './motion';
import { useDragDown } from './useDragDown';

export type FrameProps = {
  children: ReactNode;
  /** "center": as large as the content. "bottom": a white panel. "full": the whole window; the content places itself. */
  position?: 'center' | 'bottom' | 'full';
  /** By default a panel at the bottom slides and all others fade; "drop" fades in from above. */
  motion?: 'fade' | 'slide' | 'drop';
  backdropColor?: string;
  /** Called at a tap beside the content, and when a panel is dragged down. Without it neither does anything. */
  onClose?: () => void;
};

type Props = FrameProps & {
  isOpen: boolean;
  /** Called at the end of the closing animation. */
  onClosed: () => void;
};

/** The frame of everything modal: animates it, dims the window, and keeps the content above the keyboard. */
export function ModalFrame({
  children,
  position = 'center',
  motion = position === 'bottom' ? 'slide' : 'fade',
  backdropColor = 'rgba(0,0,0,.5)',
  onClose,
  isOpen,
  onClosed,
}: Props) {
  const insets = useSafeAreaInsets();
  const marginBottom = useForeignKeyboard();
  const [progress] = useState(() => new Animated.Value(0));
  const [layout, setLayout] = useState({ x: 0, y: 0, width: 0, height: deviceHeight });
  const { offset, panHandlers } = useDragDown(layout, position === 'bottom' ? onClose : undefined);
  const closed = useEffectEvent(onClosed);

  useEffect(() => {
    const move = Animated.timing(progress, {
      toValue: isOpen ? 1 : 0,
      ...(isOpen ? OPENING : CLOSING),
      useNativeDriver: nativeDriver,
    });
    move.start(({ finished }) => {
      if (finished && !isOpen) closed();
    });
    return () => move.stop();
  }, [isOpen, progress]);

  const between = (start: number, end: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [start, end] });
  const motions = {
    fade: { opacity: progress, transform: [{ scale: between(0.94, 1) }] },
    drop: { opacity: progress, transform: [{ translateY: between(-40, 0) }] },
    slide: { transform: [{ translateY: Animated.add(between(layout.height, 0), offset) }] },
  };

  return (
    <>
      <Animated.View style={[styles.backdrop, { backgroundColor: backdropColor, opacity: progress }]} />
      <KeyboardAvoidingView behavior="padding" style={[styles.area, places[position], { marginBottom }]}>
        <Pressable
          testID="outside"
          role="none"
          accessible={false}
          activeOpacity={1}
          style={styles.backdrop}
          onPress={isOpen && onClose ? () => onClose() : undefined}
        />
        <Animated.View
          {...panHandlers}
          pointerEvents="box-none"
          onLayout={(event) => setLayout(event.nativeEvent.layout)}
          style={[styles[position], position === 'bottom' && { paddingBottom: insets.bottom }, motions[motion]]}
        >
          {children}
          <ArrivalCover key={String(isOpen)} />
        </Animated.View>
      </KeyboardAvoidingView>
    </>
  );
}

const places = {
  center: { alignItems: 'center', justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
  full: {},
} as const;

const styles = StyleSheet.create({
  backdrop: StyleSheet.absoluteFill,
  area: { flex: 1 },
  center: { maxHeight: '88%' },
  bottom: {
    maxHeight: '90%',
    borderTopLeftRadius: px(12),
    borderTopRightRadius: px(12),
    overflow: 'hidden',
    backgroundColor: '#fff',
  },
  full: { flex: 1 },
});
