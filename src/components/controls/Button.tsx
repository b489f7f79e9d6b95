import type { ComponentProps } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Gradient, Button as KitButton, Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';

type Props = {
  title?: string;
  /** Shown after the title, on the same line. */
  smallTitle?: string;
  textStyle?: StyleProp<TextStyle>;
  smallTextStyle?: StyleProp<TextStyle>;
  /** Two or more, from the upper left to the lower right. */
  colors?: readonly string[];
  disabledColors?: readonly string[];
  disabled?: boolean;
  onPress?: () => void;
  width?: DimensionValue;
  height?: number;
  borderRadius?: number;
  /** `false` squares these corners, for a button that ends a card. */
  topRadius?: boolean;
  bottomRadius?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The button of offers and main steps, painted with a gradient. The kit's `Button` is the plain one. */
export function Button({
  title = '确定',
  smallTitle,
  textStyle,
  smallTextStyle,
  colors = [themeColors.primary400, themeColors.primary200],
  disabledColors = ['#A6E7FF', '#B2D0FF'],
  disabled = false,
  onPress,
  width = '100%',
  height = HEIGHT,
  borderRadius = RADIUS,
  topRadius = true,
  bottomRadius = true,
  style,
}: Props) {
  const top = topRadius ? borderRadius : 0;
  const bottom = bottomRadius ? borderRadius : 0;
  const corners = {
    borderTopLeftRadius: top,
    borderTopRightRadius: top,
    borderBottomLeftRadius: bottom,
    borderBottomRightRadius: bottom,
  };
  return (
    <Pressable
      disabled={disabled}
      activeOpacity={0.7}
      onPress={onPress}
      style={[{ width, height }, styles.button, style]}
    >
      <View style={[StyleSheet.absoluteFill, { overflow: 'hidden' }, corners]}>
        <Gradient colors={disabled ? disabledColors : colors} />
      </View>
      <Text style={[styles.title, textStyle]}>
        {title}
        {smallTitle && <Text style={[styles.small, smallTextStyle]}>{smallTitle}</Text>}
      </Text>
    </Pressable>
  );
}

/** The second choice beside or below a `Button`: outlined, with the same shape. */
export const OutlinedButton = (props: Omit<ComponentProps<typeof KitButton>, 'type' | 'size' | 'style'>) => (
  <KitButton {...props} type="secondary" size="large" borderRadius={RADIUS} style={styles.outlined} />
);

const HEIGHT = px(44);
const RADIUS = px(22);

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  outlined: { height: HEIGHT, paddingVertical: 0 },
  title: { fontSize: px(16), color: themeColors.textColor, textAlign: 'center' },
  small: { fontSize: px(12), color: themeColors.textColor },
});
