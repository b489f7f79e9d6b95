import { px } from './metrics';
import { commonColors } from './palette';
import { boldStyle, textStyle } from './textStyle';

const sharedColors = {
  ...commonColors,
  white: '#FFFFFF',
  black: '#000000',
  transparent: 'transparent',

  func50: '#FBF5F5',
  func100: '#FFF7E3',
  func200: '#FFD21D',
  func300: '#52C41A',
  func400: '#1890FF',
  func500: '#F86E21',
  func600: '#F4333C',
  func700: '#FDDD59',
  func800: 'transparent',
  func900: 'transparent',

  primaryColor: '#4E78FF',
  dangerColor: '#FF6767',
  infoColor: '',

  primaryBackground: '#F7F9FF',

  primary100: '#3AA3FF',
  primary200: '#005DFF',
  primary300: 'rgba(0, 93, 255, 0.7)',
  primary400: 'rgba(0, 93, 255, 0.4)',
  primary500: 'transparent',
  primary600: 'transparent',
  primary700: 'transparent',
  primary800: 'transparent',
  primary900: 'transparent',

  gray600: 'rgba(0, 0, 0, 0.4)',
  gray700: 'rgba(0, 0, 0, 0.04)',
  gray800: 'transparent',
  gray900: 'transparent',
};

const light = {
  ...sharedColors,
  primary50: '#E5F1FF',
  gray50: '#F5F5F5',
  gray100: '#E5E5E5',
  gray200: '#CCCCCC',
  gray300: '#999999',
  gray400: '#666666',
  gray500: '#333333',
};

const dark: typeof light = {
  ...sharedColors,
  primary50: 'rgba(0, 93, 255, 0.3)',
  gray50: '#131C22',
  gray100: 'rgba(255, 255, 255, 0.15)',
  gray200: 'rgba(255, 255, 255, 0.25)',
  gray300: 'rgba(255, 255, 255, 0.4)',
  gray400: 'rgba(255, 255, 255, 0.6)',
  gray500: 'rgba(255, 255, 255, 0.8)',
};

/** Colours named by their use, each a copy of one above. */
const roles = (colors: typeof light) => ({
  background: colors.gray50,
  mask: colors.gray600,
  icon: colors.gray300,
  text: colors.gray500,
  text_active: colors.white,
});

const scale = {
  x0: 0,
  x1: px(4),
  x2: px(8),
  x3: px(12),
  x4: px(16),
  x5: px(20),
  x6: px(24),
  x7: px(28),
  x8: px(32),
  x9: px(36),
  x10: px(40),
};

const common = {
  spacing: scale,
  borderRadii: { ...scale, full: 9999 },
  // The names "19" to "89" stand for one and the same level.
  zIndices: {
    '1': 1,
    '9': 9,
    '19': 9,
    '29': 9,
    '39': 9,
    '49': 9,
    '59': 9,
    '69': 9,
    '79': 9,
    '89': 9,
    '99': 99,
    '199': 199,
    '299': 299,
    '399': 399,
    '499': 499,
    '599': 599,
    '699': 699,
    '799': 799,
    '899': 899,
    '999': 999,
  },
  breakpoints: { phone: 0, tablet: 768, largeTablet: 1024 },
  textVariants: {
    defaults: { color: 'text' },
    h0: boldStyle(28, 40),
    h1: boldStyle(18, 26),
    h2: boldStyle(16, 22),
    h3: boldStyle(14, 20),
    h4: {},
    h5: {},
    h6: {},
    h7: {},
    h8: {},
    h9: {},
    p0: textStyle(16, 22),
    p1: textStyle(14, 20),
    p2: textStyle(12, 16),
    p3: textStyle(10, 14),
    p4: {},
    p5: {},
    p6: {},
    p7: {},
    p8: {},
    p9: {},
    d0: boldStyle(24, 32),
    d1: boldStyle(18, 26),
    d2: boldStyle(12, 20),
    d3: {},
    d4: {},
    d5: {},
    d6: {},
    d7: {},
    d8: {},
    d9: {},
  },
};

const lightTheme = {
  theme: 'light',
  ...common,
  colors: {
    ...light,
    ...roles(light),
    border: light.gray200,
    disabled: light.gray100,
    primary_text: light.black,
    primary_background: light.white,
  },
};

const darkTheme: typeof lightTheme = {
  theme: 'dark',
  ...common,
  colors: {
    ...dark,
    ...roles(dark),
    border: dark.gray400,
    disabled: dark.gray200,
    primary_text: dark.white,
    primary_background: dark.black,
  },
};

/** The control kit's own themes; `appTheme` overrides their colours and text styles. */
export const theme = { lightTheme, darkTheme };
