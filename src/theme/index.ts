export type { Theme } from './appTheme';
export { colors, darkTheme, lightTheme, themeColors } from './appTheme';
export { theme } from './kitTheme';
export {
  columnWidth,
  deviceFullScreenHeight,
  deviceFullScreenWidth,
  deviceHeight,
  deviceWidth,
  fontScale,
  hairlineWidth,
  isFullScreen,
  linesFor,
  MAX_FONT_SCALE,
  px,
  RPX,
  scale,
  scaleSize,
  UW,
  unitHeight,
  unitWidth,
  verticalScale,
} from './metrics';
export { BOTTOM_MENU_BAR_HEIGHT, IsIPhoneX, isIPhoneXPaddTop, keyboardShowViewScroll } from './notch';
export { parentsColors } from './palette';
export { readableColor } from './readableColor';
