import { useNavigation } from '@react-navigation/native';
import { type Ref, useState } from 'react';
import { Image, Keyboard, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import type { Navigation } from '#/components/navigation/routes';
import { useAction } from '#/components/requests/useAction';
import { InputNumber } from '#/components/shop/InputNumber';
import { Button, Pressable, Sheet, type SheetHandle, Text, useSheet } from '#/kit';
import { addProductToCart, type CartProduct } from '#/screens/hardware/requests/cart';
import type { HardwareProduct } from '#/screens/hardware/requests/products';
import { minQuantityOf } from '#/services/requests/shop';
import { hardwareStorage } from '#/store';
import { px } from '#/theme';

export type Purpose = '立即购买' | '加入购物车';

type Props = { ref: Ref<SheetHandle>; product: HardwareProduct; purpose: Purpose };

/** Asks for the quantity, then adds the product to the cart or opens the order. */
export function QuantitySheet({ ref, product, purpose }: Props) {
  const { product_id } = product;
  const minQuantity = minQuantityOf(product);
  const sheet = useSheet(ref);
  const navigation = useNavigation<Navigation<'HardwareStack'>>();
  const [quantity, setQuantity] = useState(minQuantity);
  /**
   * Raises the quantity to the minimum: the field may have closed before it did so, or the shop may have raised the minimum.
   */
  const raiseToMinimum = () => setQuantity((count) => Math.max(count, minQuantity));
  const { setCartProduct } = hardwareStorage();
  const adding = useAction(() => addProductToCart({ product_id, quantity }), {
    creates: true,
    success: '加入购车物成功',
    next: () => setCartProduct({ id: product_id, quantity }),
  });

  const actionHandel = () => {
    Keyboard.dismiss();
    if (quantity < minQuantity) return raiseToMinimum();
    sheet.current?.close();
    if (purpose === '加入购物车') void adding.run();
    else navigation.navigate('OrderSubmitScreen', { productData: [toCartProduct(product, quantity)] });
  };
  return (
    <Sheet ref={sheet} id="productCount" resetsOnOpen onClose={raiseToMinimum}>
      <View style={styles.content}>
        <Pressable aria-label="关闭" hitSlop={px(14)} onPress={() => sheet.current?.close()} style={styles.close}>
          <Image source={commonImages.closeIcon} style={styles.icon} />
        </Pressable>
        <View style={styles.line}>
          <Text variant="p1" style={styles.texts}>
            数量：
            <Text variant="p3" color="gray300">
              起订数量：<Text color="dangerColor">{minQuantity}</Text>
            </Text>
          </Text>
          <InputNumber value={quantity} minValue={minQuantity} onValueChange={setQuantity} />
        </View>
        <Button
          size="large"
          title={purpose}
          loading={purpose === '加入购物车' && adding.isBusy} // an earlier request may still be running
          onPress={actionHandel}
        />
      </View>
    </Sheet>
  );
}

/** Converts a product to a row of an order. */
const toCartProduct = (product: HardwareProduct, quantity: number): CartProduct => ({
  product_id: product.product_id,
  price: product.price,
  discount_price: product.discount_price,
  quantity,
  product_name: product.name,
  image: product.images?.[0] ?? '',
  status: product.status,
  alias: product.alias,
  model: product.model,
  sn: product.sn,
  delivery_type: product.delivery_type,
  min_order: product.min_order,
});

const styles = StyleSheet.create({
  content: { gap: px(20), padding: px(16) },
  close: { alignSelf: 'flex-end' },
  icon: { width: px(16), height: px(16) },
  line: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1 },
});
