import { fonts } from './fonts';
import { theme } from './kitTheme';
import { palette } from './palette';
import { boldStyle, textStyle } from './textStyle';

const textVariants = {
  ...theme.lightTheme.textVariants,
  h0: { fontFamily: fonts.text, ...boldStyle(28, 42) },
  h1: { fontFamily: fonts.text, ...boldStyle(18, 28) },
  h2: { fontFamily: fonts.text, ...boldStyle(16, 26) },
  h3: { fontFamily: fonts.text, ...boldStyle(14, 24) },
  p0: textStyle(16, 24),
  p1: textStyle(15, 22),
  p2: textStyle(14, 20),
  p3: textStyle(13, 18),
  p4: textStyle(12, 16),
  p5: textStyle(10, 14),
  p6: textStyle(8, 12),
  d0: { fontFamily: fonts.digits, ...boldStyle(24, 36) },
  d1: { fontFamily: fonts.digits, ...boldStyle(18, 26) },
  d2: { fontFamily: fonts.digits, ...boldStyle(12, 18) },
};

const ownColors = { iconBg: 'rgba(255,255,255,0.3)', tabActive: '#C6E1FD' };

/** The theme that the app mounts. */
export const lightTheme = {
  ...theme.lightTheme,
  colors: { ...theme.lightTheme.colors, ...palette, ...ownColors },
  textVariants,
};

/** Every colour of the mounted theme, for style sheets and for props that take a colour. */
export const themeColors = lightTheme.colors;
export const colors = themeColors;

export const darkTheme = {
  ...theme.darkTheme,
  colors: { ...theme.darkTheme.colors, ...ownColors },
  textVariants,
};

export type Theme = typeof lightTheme;
