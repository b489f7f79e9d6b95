import { priceOf } from '#/components/shop/priceOf';
import { addYPrices, calculateYPrices } from '#/utils/money';
import type { CartProduct } from './requests/cart';

/** What products cost together, in yuan. */
export const totalOf = (products: readonly Pick<CartProduct, 'price' | 'discount_price' | 'quantity'>[]) =>
  products.reduce((sum, product) => addYPrices(sum, calculateYPrices(priceOf(product), product.quantity)), '0.00');
