import { productPrice } from '#/components/shop/productPrice';
import { addYPrices, calculateYPrices } from '#/utils/money';
import type { CartProduct } from './requests/cart';

/** The total price of products, in yuan; "0" for none. */
export const totalOf = (products: readonly Pick<CartProduct, 'price' | 'discount_price' | 'quantity'>[]) =>
  products.reduce((sum, product) => addYPrices(sum, calculateYPrices(productPrice(product), product.quantity)), '0');
