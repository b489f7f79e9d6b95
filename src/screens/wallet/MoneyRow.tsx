import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Card, Text } from '#/kit';
import { px } from '#/theme';
import { parseTime } from '#/utils/dates';

type Props = {
  icon: ImageSourcePropType;
  title: string;
  /** Beside the title. */
  tag?: ReactNode;
  time: number;
  /** In yuan, with its sign. */
  amount: string;
  /** Under the amount. */
  below?: ReactNode;
  onPress?: () => void;
};

/** A row of the wallet's lists, with the time and the amount of a payment. */
export const MoneyRow = ({ icon, title, tag, time, amount, below, onPress }: Props) => {
  const money = <Text variant="h2">{amount}</Text>;
  return (
    <Card onPress={onPress} style={styles.row}>
      <Image source={icon} style={styles.icon} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <View style={styles.title}>
            <Text variant="p1" style={styles.name}>
              {title}
            </Text>
            {tag}
          </View>
          {below && money}
        </View>
        <View style={[styles.line, styles.wrapped]}>
          <Text variant="p4" color="gray300">
            {parseTime(time)}
          </Text>
          {below}
        </View>
      </View>
      {!below && money}
    </Card>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(10),
    marginHorizontal: px(12),
    marginBottom: px(8),
    padding: px(12),
  },
  icon: { width: px(36), height: px(36), borderRadius: px(8) },
  texts: { flex: 1, gap: px(4) },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', columnGap: px(8) },
  wrapped: { flexWrap: 'wrap' },
  title: { flexDirection: 'row', alignItems: 'center', gap: px(6), flexShrink: 1 },
  name: { flexShrink: 1 },
});
