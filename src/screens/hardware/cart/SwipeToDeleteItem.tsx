import { StyleSheet, View } from 'react-native';
import { useAction } from '#/components/requests/useAction';
import { ProductItem } from '#/components/shop/ProductItem';
import { SwipeRow } from '#/kit';
import type { CartProduct } from '#/screens/hardware/requests/cart';
import { hardwareStorage } from '#/store';
import { px } from '#/theme';
import type { Quantities } from './useQuantities';

type Props = {
  item: CartProduct & { checked: boolean };
  remove: Quantities['remove'];
  onValueChange: (quantity: number) => void;
  onSelectChange: () => void;
};

/** A product in the cart. */
export function SwipeToDeleteItem({ item, remove, ...changes }: Props) {
  const { product_id, quantity } = item;
  const { removeCartProduct } = hardwareStorage();
  const removal = useAction(() => remove(product_id), {
    success: '删除成功',
    next: () => removeCartProduct({ id: product_id, quantity }),
  });
  return (
    <View style={styles.card}>
      <SwipeRow actions={[{ text: '删除', color: '#FF6767', onPress: () => void removal.run() }]} actionWidth={54}>
        <ProductItem item={item} showCheck changeCount {...changes} />
      </SwipeRow>
    </View>
  );
}

const styles = StyleSheet.create({ card: { marginBottom: px(12), borderRadius: 12, overflow: 'hidden' } });
