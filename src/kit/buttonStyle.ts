import type { DimensionValue, StyleProp, ViewStyle } from 'react-native';
import { hairlineWidth, px, type Theme } from '#/theme';
import type { PressableProps } from './Pressable';

export type ButtonInput = Omit<PressableProps, 'style' | 'children'> & {
  type?: 'primary' | 'secondary';
  size?: 'default' | 'large' | 'small';
  width?: DimensionValue;
  /** Shows a spinner and ignores presses. */
  loading?: boolean;
  borderRadius?: number;
  bordered?: boolean;
  style?: StyleProp<ViewStyle>;
};

const sizes = {
  large: { variant: 'p0', padding: 'x3', loadingIconSize: px(20), slop: 0 },
  default: { variant: 'p1', padding: 'x2', loadingIconSize: px(16), slop: 3 },
  small: { variant: 'p2', padding: 'x1', loadingIconSize: px(12), slop: 8 },
} as const;

/** How a button looks and behaves under a theme. */
export function buttonStyle({ colors, spacing, borderRadii }: Theme, input: ButtonInput) {
  const {
    type = 'primary',
    size = 'default',
    width = 'auto',
    disabled = false,
    loading = false,
    borderRadius = borderRadii.x2,
    bordered = true,
    style,
    onPress,
    ...pressable
  } = input;
  const { variant, padding, loadingIconSize, slop } = sizes[size];
  const { textColor, indicatorColor, ...box } = type === 'primary' ? primary() : secondary();

  function primary() {
    const isDark = colors.primaryColor === '#4E78FF' || colors.primaryColor === '#17C5A6';
    const textColor = isDark ? ('text_active' as const) : ('gray500' as const);
    return {
      textColor,
      indicatorColor: disabled ? colors.gray200 : colors[textColor],
      backgroundColor: disabled ? colors.primary400 : colors.primary200,
      opacity: disabled ? 0.5 : 1, // the lighter colour alone doesn't look disabled
    };
  }

  function secondary() {
    return {
      textColor: disabled ? ('gray300' as const) : ('accentText' as const),
      indicatorColor: disabled ? colors.gray200 : colors.accentText,
      backgroundColor: disabled ? colors.disabled : colors.transparent,
      borderWidth: bordered ? hairlineWidth : 0,
      borderColor: disabled ? colors.disabled : colors.primary200,
    };
  }

  return {
    variant,
    textColor,
    indicatorColor,
    loadingIconSize,
    pressableProps: {
      hitSlop: { top: slop, bottom: slop }, // 44 high for a finger
      ...pressable,
      disabled,
      'aria-busy': loading,
      activeOpacity: disabled ? 1 : 0.6,
      needsOffscreenAlphaCompositing: disabled, // otherwise Android applies the opacity to the text twice
      onPress: loading ? () => {} : onPress,
      style: [
        {
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'center',
          width,
          borderRadius,
          // The padding is smaller by the border, so that buttons with and without a border have the same height.
          paddingVertical: spacing[padding] - ('borderWidth' in box ? box.borderWidth : 0),
          paddingHorizontal: width === 'auto' ? px(16) : 0,
          ...box,
        },
        style,
      ],
    } satisfies PressableProps,
  };
}
