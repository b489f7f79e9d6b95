export type { Theme } from './appTheme';
export { colors, darkTheme, lightTheme, themeColors } from './appTheme';
export { inkOf } from './inkOf';
export { theme } from './kitTheme';
export {
  columnWidth,
  deviceFullScreenHeight,
  deviceFullScreenWidth,
  deviceHeight,
  deviceWidth,
  enlarged,
  hairlineWidth,
  isFullScreen,
  linesFor,
  MOST_ENLARGED,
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
