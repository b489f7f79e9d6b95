import { StyleSheet, View } from 'react-native';
import { Empty, Text } from '#/kit';
import type { ReviewScore } from '#/screens/commBook/requests/reviews';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { StarRating } from './StarRating';

type Props = {
  list: readonly ReviewScore[];
  /** Without it the stars are there to read. */
  onRate?: (code: Id, score: number) => void;
};

/** What a child is rated on, with its stars. */
export const CheckList = ({ list, onRate }: Props) => (
  <View style={styles.panel}>
    {list.length === 0 && <Empty padding="x4" />}
    {list.map(({ code, name, score }) => (
      <View key={code} style={styles.item}>
        <Text variant="p2" style={styles.name}>
          {name}
        </Text>
        <StarRating name={name} rating={score ?? 0} onChange={onRate && ((stars) => onRate(code, stars))} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  panel: {
    margin: px(12),
    paddingVertical: px(4),
    borderRadius: px(12),
    backgroundColor: themeColors.primaryBackground,
  },
  item: { flexDirection: 'row', alignItems: 'center', gap: px(8), minHeight: px(44), paddingHorizontal: px(12) },
  name: { flex: 1 },
});
