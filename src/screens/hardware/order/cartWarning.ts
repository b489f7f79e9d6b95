import type { GetWarning } from '#/components/payment/usePayment';
import { type CartProduct, getCartProduct } from '#/screens/hardware/requests/cart';

/**
 * Says which of the products are no longer in the cart: another phone may have ordered them, and they would be bought twice.
 */
export const cartWarning =
  (products: readonly CartProduct[]): GetWarning =>
  async () => {
    const cart = new Set(
      (await getCartProduct({ page: 1, per_page: 100 })).map(({ product_id }) => String(product_id)),
    );
    const missing = products.filter(({ product_id }) => !cart.has(String(product_id)));
    return missing.length > 0 ? `购物车中已没有${missing.map(nameOf).join('、')}，可能已下单` : undefined;
  };

const nameOf = ({ product_name }: CartProduct) => product_name;
