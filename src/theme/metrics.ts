import { Dimensions, PixelRatio, StyleSheet } from 'react-native';

// Read once: sizes don't follow a rotation or a change of window size.
const window = Dimensions.get('window');
const screen = Dimensions.get('screen');

export const deviceWidth = window.width;
export const deviceHeight = window.height;
export const deviceFullScreenWidth = screen.width;
export const deviceFullScreenHeight = screen.height;

/** The thinnest line that the system can draw. */
export const hairlineWidth = StyleSheet.hairlineWidth;
/** One physical pixel. */
export const RPX = 1 / PixelRatio.get();

/** One unit of the design on which the screens' layouts are based: it is 750 units wide. */
export const unitWidth = deviceWidth / 750;
export const UW = unitWidth;
export const unitHeight = deviceHeight / 1334;

const kitScale = Math.min(deviceHeight / 667, deviceWidth / 375);

/** Converts the kit's unit, based on a window of 375 by 667, to a whole number, so that boxes line up. */
export function px(n: number) {
  return Math.round(PixelRatio.roundToNearestPixel(n * kitScale));
}

/**
 * The largest factor by which text grows if the phone is set to large text: rows of a fixed height have room for text that is
 * a fifth larger.
 */
export const MAX_FONT_SCALE = 1.2;
/** The current factor, at most `MAX_FONT_SCALE`. */
export const fontScale = Math.min(window.fontScale, MAX_FONT_SCALE);
/** `numberOfLines` for a text that is designed for `lines`: large text gets one more, so that fewer words are cut off. */
export const linesFor = (lines: number) => (fontScale > 1 ? lines + 1 : lines);

/**
 * The width of one column in a row that wraps.
 *
 * Workaround: it is slightly less than its share, because React Native's layout wraps the last column if the widths exceed the row by
 * a rounding error. Remove it when Yoga's `FlexLine` allows for rounding errors.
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

/** Whether the window is as tall as on a phone without wide borders above and below its screen. */
export function isFullScreen() {
  return deviceHeight / deviceWidth > 1.8;
}
