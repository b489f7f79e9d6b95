import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Empty, Text } from '#/kit';
import type { ReviewScore } from '#/screens/commBook/requests/reviews';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { StarRating } from './StarRating';

type Props = {
  list: readonly ReviewScore[];
  /** Without it, the stars are read-only. Pass a stable function: a new one on each keystroke would re-render all stars. */
  onRate?: (code: Id, score: number) => void;
};

/** The items that a child is rated on, with their stars. */
export const CheckList = ({ list, onRate }: Props) => (
  <View style={styles.panel}>
    {list.length === 0 && <Empty padding="x4" />}
    {list.map(({ code, name, score }) => (
      <Item key={code} code={code} name={name} onRate={onRate} score={score ?? 0} />
    ))}
  </View>
);

type ItemProps = Pick<Props, 'onRate'> & { code: Id; name: string; score: number };

const Item = memo(function Item({ code, name, score, onRate }: ItemProps) {
  return (
    <View style={styles.item}>
      <Text variant="p2" style={styles.name}>
        {name}
      </Text>
      <StarRating name={name} rating={score} onChange={onRate && ((stars) => onRate(code, stars))} />
    </View>
  );
});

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
