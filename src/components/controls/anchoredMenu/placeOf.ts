import { deviceHeight, deviceWidth } from '#/theme';

/** The position of an anchor in the window. */
export type Frame = { left: number; top: number; height: number };

/** The least distance from the window's edges. */
const EDGE = 10;

/** The position of a drop-down's list: below or above the anchor, where there is more room. */
export const placeOf = ({ left, top, height }: Frame, isAtRight = false) => ({
  ...(top > deviceHeight / 2 ? { bottom: deviceHeight - top } : { top: top + height }),
  ...(isAtRight ? { right: EDGE } : { left: Math.max(left, EDGE) }),
  maxWidth: deviceWidth - EDGE - (isAtRight ? EDGE : Math.max(left, EDGE)),
  maxHeight: deviceHeight * 0.4,
});
