import { type ComponentProps, useContext } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { isStraySecondTap } from './doubleTap';
import { SwipeActions } from './list/swipeActions';
import { TouchArea } from './TouchArea';

export type PressableProps = ComponentProps<typeof TouchArea> & {
  /** The opacity while pressed; 1 for no feedback. */
  activeOpacity?: number;
};

/**
 * All presses of the app go through here: each is reported to analytics, and the second tap of a double tap can't press another
 * control. An iPhone's screen reader can't reach other controls inside a `Pressable`: put them beside it, as `ListRow` does
 * with its `right`.
 */
export function Pressable({ activeOpacity = 0.6, style, onPress, ...props }: PressableProps) {
  return (
    <TouchArea
      role="button"
      {...useContext(SwipeActions)}
      {...props}
      onPress={onPress && wrapOnPress(onPress)}
      style={(state) => [
        typeof style === 'function' ? style(state) : style,
        state.pressed && activeOpacity < 1 && { opacity: activeOpacity },
      ]}
    />
  );
}

type OnPress = (event: GestureResponderEvent) => void;

/**
 * Wraps `onPress`: ignores a stray second tap, and reports the press to analytics. For what can't be a `Pressable`, such as the
 * links in a `Text`.
 */
export const wrapOnPress =
  (onPress: OnPress): OnPress =>
  (event) => {
    if (isStraySecondTap(event)) return;
    reportPress(event);
    onPress(event);
  };

type Global = { __ombriSensorsClick?: (event: GestureResponderEvent, component: unknown) => void };

function reportPress(event: GestureResponderEvent) {
  try {
    (globalThis as Global).__ombriSensorsClick?.(event, event.currentTarget);
  } catch {
    // A press has to work even if it can't be reported.
  }
}
