import type { ReactNode } from 'react';
import { View } from 'react-native';
import { px } from '#/theme';
import { type ButtonInput, buttonStyle } from './buttonStyle';
import { Pressable } from './Pressable';
import { Spinner } from './Spinner';
import { Text } from './Text';
import { useTheme } from './useTheme';

type Props = ButtonInput & { title: ReactNode };

export function Button({ title, ...input }: Props) {
  const { variant, textColor, indicatorColor, loadingIconSize, pressableProps } = useButton(input);
  return (
    <Pressable {...pressableProps}>
      {input.loading && (
        <View style={{ marginRight: px(4) }}>
          <Spinner size={loadingIconSize} color={indicatorColor} />
        </View>
      )}
      {typeof title === 'string' ? (
        <Text variant={variant} color={textColor}>
          {title}
        </Text>
      ) : (
        title
      )}
    </Pressable>
  );
}

/** The button's style under the mounted theme, for controls that look like a button. */
export function useButton(input: ButtonInput) {
  return buttonStyle(useTheme(), input);
}
