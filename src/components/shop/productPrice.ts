import type { ProductRow } from '#/services/requests/shop';

/** What a product costs, in yuan. Without a discount, `discount_price` is missing or "0.00". */
export const productPrice = ({ price, discount_price }: Pick<ProductRow, 'price' | 'discount_price'>) =>
  Number(discount_price) > 0 ? (discount_price as typeof price) : price;
