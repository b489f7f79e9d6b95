import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Text } from '#/kit';
import { px } from '#/theme';

type Props = {
  title: string;
  /** By default the icon of the school's orders. */
  icon?: ImageSourcePropType;
  numberOfLines?: number;
  /** At the end of the line. */
  children?: ReactNode;
};

/** What was ordered, with its icon. */
export const OrderTitle = ({ title, icon = commonImages.orderServesNameIcon, numberOfLines, children }: Props) => (
  <View style={styles.line}>
    <Image source={icon} style={styles.icon} />
    <Text variant="h3" numberOfLines={numberOfLines} style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
  icon: { width: px(24), height: px(24), borderRadius: px(6) },
  title: { flex: 1 },
});
