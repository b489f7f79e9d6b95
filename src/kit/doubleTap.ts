import type { GestureResponderEvent } from 'react-native';

/** How long the second tap of a double tap may take, in ms. */
export const DOUBLE_TAP = 350;

/** How far from the first tap the second may be. The middle of the next control is further away. */
const MAX_DISTANCE = 20;

/** All quick taps on one control count as one press. `lastTapAt`: the time of the last one, in ms. */
export type Press = { lastTapAt: number };

const noPress: Press = { lastTapAt: Number.NEGATIVE_INFINITY };
let last = { control: undefined as unknown, x: Number.NaN, y: Number.NaN, time: 0, isSecond: false, press: noPress };

/**
 * Whether a press has to be ignored because it is the second tap of a double tap and hits another control than the first one.
 * Something new has come under the finger then: the next row after a deletion, a window that opened, or what was below one that
 * closed.
 */
export function isStraySecondTap({ currentTarget, nativeEvent, timeStamp }: GestureResponderEvent) {
  last = { ...last, isSecond: false };
  if (!nativeEvent) return false; // a press by keyboard, in a browser
  // The time of the touch itself: a busy phone may report it late.
  const { pageX: x, pageY: y, timestamp: time = timeStamp } = nativeEvent;
  const isSoon = time - last.time < DOUBLE_TAP;
  const isNear = isSoon && Math.hypot(x - last.x, y - last.y) < MAX_DISTANCE;
  const isSame = currentTarget === last.control;
  if (isNear && !isSingle(nativeEvent) && !isSame) {
    last.time = time; // a third tap is also meant for the first control
    return true;
  }
  const press = isSoon && isSame ? last.press : { ...noPress };
  press.lastTapAt = performance.now();
  last = { control: currentTarget, x, y, time, isSecond: isNear && isSame, press };
  return false;
}

/** Whether the current press is the second tap of a double tap on one control. A stepper counts both taps. */
export const isSecondTap = () => last.isSecond;

/** The latest press. Both taps of a double tap belong to the same one. */
export const lastPress = () => last.press;

/** A browser itself counts the clicks of a double click, in `detail`. */
const isSingle = (event: object) => 'detail' in event && event.detail === 1;

/** To be called when something has covered the pressed control: a phone may still send the second tap to that control. */
export function coverLastPress() {
  last.control = undefined;
}
