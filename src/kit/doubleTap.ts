import type { GestureResponderEvent } from 'react-native';

/** How long the second tap of a double tap may take, in ms. */
export const DOUBLE_TAP = 350;

/** How far from the first it may fall; the middle of the next control lies further away. */
const NEAR = 20;

/** All quick taps on one control; `heardAt`, in ms, is when the last of them was heard. */
export type Press = { heardAt: number };

const noPress: Press = { heardAt: Number.NEGATIVE_INFINITY };
let last = { control: undefined as unknown, x: Number.NaN, y: Number.NaN, time: 0, isSecond: false, press: noPress };

/**
 * The second tap of a double tap is meant for what the first one met. Returns whether something else has come under the
 * finger since: the next row after a deletion, a window that opened, or what lay below one that closed.
 */
export function isStray({ currentTarget, nativeEvent, timeStamp }: GestureResponderEvent) {
  last = { ...last, isSecond: false };
  if (!nativeEvent) return false; // a key of a browser
  // The time of the touch itself: a busy phone may hear of it late.
  const { pageX: x, pageY: y, timestamp: time = timeStamp } = nativeEvent;
  const isSoon = time - last.time < DOUBLE_TAP;
  const isNear = isSoon && Math.hypot(x - last.x, y - last.y) < NEAR;
  const isSame = currentTarget === last.control;
  if (isNear && !isSingle(nativeEvent) && !isSame) {
    last.time = time; // a third tap is meant for the same
    return true;
  }
  const press = isSoon && isSame ? last.press : { ...noPress };
  press.heardAt = performance.now();
  last = { control: currentTarget, x, y, time, isSecond: isNear && isSame, press };
  return false;
}

/** Whether the press that is being heard is the second of a double tap on one control, which a stepper counts as well. */
export const isSecondTap = () => last.isSecond;

/** The press that was heard last: both taps of a double tap are one. */
export const lastPress = () => last.press;

/** A browser counts the clicks of a double click itself. */
const isSingle = (event: object) => 'detail' in event && event.detail === 1;

/** Something has come over the control that was pressed: a phone may still send it the second tap. */
export function coverLastPress() {
  last.control = undefined;
}
