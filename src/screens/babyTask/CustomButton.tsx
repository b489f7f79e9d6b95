import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Pressable, Spinner, Text } from '#/kit';
import { themeColors, unitWidth } from '#/theme';

const sizes = {
  small: { height: 48, fontSize: 22, paddingHorizontal: 30 },
  normal: { height: 76, fontSize: 28, paddingHorizontal: 40 },
  large: { height: 90, fontSize: 30, paddingHorizontal: 60 },
};

const colors = {
  primary: { background: themeColors.primaryColor, text: themeColors.textColor },
  info: { background: themeColors.primaryColor1A, text: themeColors.accentText },
  warning: { background: '#ffeedd', text: '#FF9E2C' },
  danger: { background: '#f56c6c', text: '#FFF' },
};

type Props = {
  title: string;
  size?: keyof typeof sizes;
  type?: keyof typeof colors;
  /** Rounds its ends. */
  round?: boolean;
  /** Shows a spinner in place of the title, and ignores presses. */
  loading?: boolean;
  disabled?: boolean;
  /** Rendered before the title. */
  icon?: ReactNode;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The button in the forms of the baby tasks, and at the bottom of a task's page. */
export function CustomButton({
  title,
  size = 'normal',
  type = 'primary',
  round = false,
  loading = false,
  disabled = false,
  icon,
  onPress,
  style,
}: Props) {
  const { height, fontSize, paddingHorizontal } = sizes[size];
  const { background, text } = colors[type];
  return (
    <Pressable
      aria-label={title}
      aria-busy={loading}
      disabled={disabled}
      needsOffscreenAlphaCompositing={disabled}
      activeOpacity={onPress ? 0.6 : 1}
      onPress={loading ? () => {} : onPress}
      style={[
        styles.button,
        {
          height: height * unitWidth,
          paddingHorizontal: paddingHorizontal * unitWidth,
          borderRadius: round ? (height * unitWidth) / 2 : 10,
          backgroundColor: background,
        },
        disabled && styles.disabled,
        style,
      ]}
    >
      {loading ? (
        <Spinner color={text} />
      ) : (
        <>
          {icon}
          <Text numberOfLines={1} fontSize={fontSize * unitWidth} fontWeight="bold" style={{ color: text }}>
            {title}
          </Text>
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 5 },
  disabled: { opacity: 0.5 },
});
