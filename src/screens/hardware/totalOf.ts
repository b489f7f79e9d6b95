import { priceOf } from '#/components/shop/priceOf';
import type { CartProduct } from '#/services/requests/shop/products';
import { addYPrices, calculateYPrices } from '#/utils/money';

/** What products cost together, in yuan. */
export const totalOf = (products: readonly Pick<CartProduct, 'price' | 'discount_price' | 'quantity'>[]) =>
  products.reduce((sum, product) => addYPrices(sum, calculateYPrices(priceOf(product), product.quantity)), '0.00');
