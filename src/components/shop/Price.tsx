import { StyleSheet } from 'react-native';
import { Text } from '#/kit';
import type { ProductRow } from '#/services/requests/shop';
import { px } from '#/theme';
import { productPrice } from './productPrice';

type Props = { of: Pick<ProductRow, 'price' | 'discount_price'>; fontSize?: number };

/** What a product costs, followed by the old price if there is a discount. */
export const Price = ({ of, fontSize = px(16) }: Props) => (
  <Text>
    <Text color="dangerColor" fontWeight="bold" fontSize={fontSize}>
      ¥{productPrice(of)}
    </Text>
    {productPrice(of) !== of.price && (
      <Text variant="p4" color="gray300">
        {'  '}
        <Text variant="p4" color="gray300" style={styles.before}>
          ¥{of.price}
        </Text>
      </Text>
    )}
  </Text>
);

const styles = StyleSheet.create({ before: { textDecorationLine: 'line-through' } });
