import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { push } from '#/components/navigation/navigate';
import { CheckMark, Picture, Pressable, Text } from '#/kit';
import { minQuantityOf, type ProductRow } from '#/services/requests/shop';
import { linesFor, px } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';
import { InputNumber } from './InputNumber';
import { isOnSale } from './isOnSale';
import { Price } from './Price';

type Props = {
  item: ProductRow & { checked?: boolean };
  /** Shows the quantity. */
  showCount?: boolean;
  /** Lets the user change the quantity. */
  changeCount?: boolean;
  onValueChange?: (quantity: number) => void;
  showCheck?: boolean;
  onSelectChange?: () => void;
  itemStyle?: StyleProp<ViewStyle>;
};

/** A product of the device shop, in its lists, in the cart and in orders. A tap opens its page while it is on sale. */
export function ProductItem({
  item,
  showCount,
  changeCount,
  onValueChange,
  showCheck,
  onSelectChange,
  itemStyle,
}: Props) {
  const { product_id, product_name, images, image, model, quantity = 1 } = item;
  const canBeBought = isOnSale(item);
  const open = () => push('HardwareStack', { screen: 'ProductDetailScreen', params: { product_id } });
  return (
    <View role="group" aria-label={product_name} style={[styles.item, itemStyle]}>
      {showCheck && (
        <CheckMark
          aria-label={product_name}
          isChecked={canBeBought && item.checked === true}
          isDisabled={!canBeBought}
          onPress={onSelectChange}
        />
      )}
      <View style={styles.rest}>
        <Pressable disabled={!canBeBought} onPress={open} style={styles.product}>
          <Picture uri={imageThumbnail(images?.[0] ?? image ?? '', 250, 250)} width={SIDE} height={SIDE} radius={px(8)}>
            {!canBeBought && (
              <View style={styles.off}>
                <Text variant="p5" color="white" style={styles.offLabel}>
                  已下架
                </Text>
              </View>
            )}
          </Picture>
          <View style={styles.texts}>
            <Text variant="h3" color={canBeBought ? 'gray500' : 'gray300'} numberOfLines={linesFor(1)}>
              {product_name}
            </Text>
            <View style={styles.line}>
              <Text variant="p3" color="gray300" numberOfLines={linesFor(1)} style={styles.rest}>
                型号：{model}
              </Text>
              {showCount && (
                <Text variant="p3" color="gray400">
                  x {quantity}
                </Text>
              )}
            </View>
            <Price of={item} />
          </View>
        </Pressable>
        {changeCount && canBeBought && (
          <View style={styles.count}>
            <InputNumber value={quantity} minValue={minQuantityOf(item)} onValueChange={onValueChange} />
          </View>
        )}
      </View>
    </View>
  );
}

const SIDE = px(84);

const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center', gap: px(12), padding: px(12), backgroundColor: '#fff' },
  rest: { flex: 1 },
  product: { flexDirection: 'row', gap: px(12) },
  texts: { flex: 1, justifyContent: 'space-between', paddingVertical: px(2) },
  line: { flexDirection: 'row', gap: px(8) },
  count: { alignSelf: 'flex-end', marginBottom: -px(8) }, // the field is higher than it looks
  off: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  offLabel: {
    paddingHorizontal: px(8),
    paddingVertical: px(3),
    borderRadius: px(10),
    backgroundColor: 'rgba(0,0,0,.6)',
  },
});
