import { type ComponentProps, useContext } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { isStray } from './doubleTap';
import { SwipeActions } from './list/swipeActions';
import { TouchArea } from './TouchArea';

export type PressableProps = ComponentProps<typeof TouchArea> & {
  /** The opacity while pressed; 1 for no feedback. */
  activeOpacity?: number;
};

/**
 * Every press of the system goes through here: analytics hears of it, and a double tap presses one control. An iPhone's
 * screen reader reaches no other control in it: they stand beside it, as the `right` of a `ListRow` does by itself.
 */
export function Pressable({ activeOpacity = 0.6, style, onPress, ...props }: PressableProps) {
  return (
    <TouchArea
      role="button"
      {...useContext(SwipeActions)}
      {...props}
      onPress={onPress && heard(onPress)}
      style={(state) => [
        typeof style === 'function' ? style(state) : style,
        state.pressed && activeOpacity < 1 && { opacity: activeOpacity },
      ]}
    />
  );
}

type OnPress = (event: GestureResponderEvent) => void;

/** What a press does, once analytics has heard of it; `Text` takes the presses of its links by it, too. */
export const heard =
  (onPress: OnPress): OnPress =>
  (event) => {
    if (isStray(event)) return;
    reportPress(event);
    onPress(event);
  };

type Global = { __ombriSensorsClick?: (event: GestureResponderEvent, component: unknown) => void };

/** For a library's control that takes its presses itself. */
export function reportPress(event: GestureResponderEvent) {
  try {
    (globalThis as Global).__ombriSensorsClick?.(event, event.currentTarget);
  } catch {
    // A press works whatever becomes of its record.
  }
}
