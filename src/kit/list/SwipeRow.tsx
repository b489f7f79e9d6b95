import { type ReactNode, useRef, useState } from 'react';
import { Animated, PanResponder, StyleSheet, View, type ViewStyle } from 'react-native';
import { nativeDriver } from '#/kit/nativeDriver';
import { Pressable } from '#/kit/Pressable';
import { Text } from '#/kit/Text';
import { useStableCallback } from '#/kit/useStableCallback';
import { themeColors } from '#/theme';
import { SwipeActions } from './swipeActions';

type Action = { text: string; color?: string; onPress: () => void };

type Props = {
  children: ReactNode;
  /** The buttons behind the right end of the row; red by default. */
  actions: readonly Action[];
  actionWidth?: number;
};

/** A row that the user swipes to the left, to reach the buttons behind it. It stays open after more than half the way. */
export function SwipeRow({ children, actions, actionWidth = 80 }: Props) {
  const [offset] = useState(() => new Animated.Value(0));
  const restingOffset = useRef(0);
  // A browser ends a mouse drag with a click, which must not press the row.
  const [isMoving, setIsMoving] = useState(false);
  const width = actions.length * actionWidth;
  // The buttons are hidden while the row is closed: their colour would show at the edges of a rounded row.
  const [opacity] = useState(() =>
    offset.interpolate({ inputRange: [-1, 0], outputRange: [1, 0], extrapolate: 'clamp' }),
  );

  const slide = (to: number, duration: number) => {
    restingOffset.current = to;
    Animated.timing(offset, { toValue: to, duration, useNativeDriver: nativeDriver }).start();
  };
  const follow = useStableCallback((dx: number) =>
    offset.setValue(Math.min(Math.max(restingOffset.current + dx, -width), 0)),
  );
  const release = useStableCallback((dx: number) => {
    setIsMoving(false);
    slide(dx < -width / 2 ? -width : 0, 200);
  });

  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > 10 && Math.abs(dy) < 10,
      onPanResponderGrant: () => setIsMoving(true),
      onPanResponderMove: (_, { dx }) => follow(dx),
      onPanResponderRelease: (_, { dx }) => release(dx),
      onPanResponderTerminationRequest: () => false, // otherwise the list around it would scroll on
      onPanResponderTerminate: () => release(0),
    }),
  );

  return (
    <View style={styles.frame}>
      <Animated.View style={[styles.actions, { opacity }]}>
        {actions.map(({ text, color = themeColors.dangerColor, onPress }) => (
          <Pressable
            key={text}
            onPress={() => {
              slide(0, 10);
              onPress();
            }}
            style={[styles.action, { width: actionWidth, backgroundColor: color }]}
          >
            <Text variant="p2" color="white">
              {text}
            </Text>
          </Pressable>
        ))}
      </Animated.View>
      <Animated.View {...panHandlers} style={[styles.row, { transform: [{ translateX: offset }] }]}>
        <View pointerEvents={isMoving ? 'none' : 'auto'}>
          <SwipeActions
            value={{
              accessibilityActions: actions.map(({ text }) => ({ name: text, label: text })),
              onAccessibilityAction: ({ nativeEvent }) =>
                actions.find(({ text }) => text === nativeEvent.actionName)?.onPress(),
            }}
          >
            {children}
          </SwipeActions>
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  row: { touchAction: 'pan-y' } as ViewStyle, // otherwise a browser would treat the swipe as a scroll

  actions: { position: 'absolute', top: 0, right: 0, bottom: 0, flexDirection: 'row' },
  action: { alignItems: 'center', justifyContent: 'center' },
});
