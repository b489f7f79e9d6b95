import { StyleSheet, View } from 'react-native';
import { ProductItem } from '#/components/shop/ProductItem';
import { SwipeRow } from '#/kit';
import type { CartProduct } from '#/services/requests/shop/products';
import { px } from '#/theme';

type Props<Item> = {
  item: Item;
  onDelete: (item: Item) => void;
  onValueChange: (quantity: number) => void;
  onSelectChange: (item: Item) => void;
};

/** A product in the cart. */
export const SwipeToDeleteItem = <Item extends CartProduct & { checked: boolean }>({
  item,
  onDelete,
  ...changes
}: Props<Item>) => (
  <View style={styles.card}>
    <SwipeRow actions={[{ text: '删除', color: '#FF6767', onPress: () => onDelete(item) }]} actionWidth={54}>
      <ProductItem item={item} showCheck changeCount {...changes} />
    </SwipeRow>
  </View>
);

const styles = StyleSheet.create({ card: { marginBottom: px(12), borderRadius: 12, overflow: 'hidden' } });
