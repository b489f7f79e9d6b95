import { Dimensions, PixelRatio, StyleSheet } from 'react-native';

// Read once: sizes don't follow a rotation or a change of window size.
const window = Dimensions.get('window');
const screen = Dimensions.get('screen');

export const deviceWidth = window.width;
export const deviceHeight = window.height;
export const deviceFullScreenWidth = screen.width;
export const deviceFullScreenHeight = screen.height;

/** The thinnest line that the platform draws. */
export const hairlineWidth = StyleSheet.hairlineWidth;
/** One physical pixel. */
export const RPX = 1 / PixelRatio.get();

/** One unit of the 750 wide design, in which screens write their layouts. */
export const unitWidth = deviceWidth / 750;
export const UW = unitWidth;
export const unitHeight = deviceHeight / 1334;

const kitScale = Math.min(deviceHeight / 667, deviceWidth / 375);

/** The kit's unit, on a base of 375 by 667: whole numbers, so that boxes line up. */
export function px(n: number) {
  return Math.round(PixelRatio.roundToNearestPixel(n * kitScale));
}

/**
 * How much larger than drawn letters get for a user who has set the phone to large ones: rows of a fixed height have room for
 * a fifth.
 */
export const MOST_ENLARGED = 1.2;
/** How much larger they are now. */
export const enlarged = Math.min(window.fontScale, MOST_ENLARGED);
/** The most lines of a text that as many are drawn for: large letters may take another one before words are cut off. */
export const linesFor = (lines: number) => (enlarged > 1 ? lines + 1 : lines);

/**
 * The width of one of several columns whose rows wrap. A hair less than its share: by a rounding error of the phone's the last
 * column would else stand on the next line.
 */
export const columnWidth = (columns: number) => `${99.99 / columns}%` as const;

export function scaleSize(n: number) {
  return Math.round(n * Math.min(unitWidth, unitHeight) + 0.5);
}

export function scale(n: number) {
  return (n * Math.min(deviceWidth, deviceHeight)) / 750;
}

export function verticalScale(n: number) {
  return (n * Math.max(deviceWidth, deviceHeight)) / 1334;
}

/** A tall window, as phones have that are all screen. */
export function isFullScreen() {
  return deviceHeight / deviceWidth > 1.8;
}
