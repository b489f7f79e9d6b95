import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '#/kit';
import { px } from '#/theme';

export const FilterSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={{ gap: px(10) }}>
    <Text role="heading" variant="h2">
      {title}
    </Text>
    {children}
  </View>
);
