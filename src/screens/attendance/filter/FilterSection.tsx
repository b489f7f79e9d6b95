import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '#/kit';
import { px } from '#/theme';

type Props = {
  title: string;
  /** Shrinks if the window is too low for all sections. */
  isList?: boolean;
  children: ReactNode;
};

export const FilterSection = ({ title, isList, children }: Props) => (
  <View style={isList && { flexShrink: 1 }}>
    <Text role="heading" variant="p1" style={{ marginHorizontal: px(16), marginVertical: px(10) }}>
      {title}
    </Text>
    {children}
  </View>
);
