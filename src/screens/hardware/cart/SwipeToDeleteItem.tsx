import { StyleSheet, View } from 'react-native';
import { ProductItem } from '#/components/shop/ProductItem';
import { SwipeRow } from '#/kit';
import type { CartProduct } from '#/screens/hardware/requests/cart';
import { px } from '#/theme';

type Props = {
  item: CartProduct & { checked: boolean };
  onDelete: (item: CartProduct) => void;
  onValueChange: (quantity: number) => void;
  onSelectChange: () => void;
};

/** A product in the cart. */
export const SwipeToDeleteItem = ({ item, onDelete, ...changes }: Props) => (
  <View style={styles.card}>
    <SwipeRow actions={[{ text: '删除', color: '#FF6767', onPress: () => onDelete(item) }]} actionWidth={54}>
      <ProductItem item={item} showCheck changeCount {...changes} />
    </SwipeRow>
  </View>
);

const styles = StyleSheet.create({ card: { marginBottom: px(12), borderRadius: 12, overflow: 'hidden' } });
