import { useEffect, useEffectEvent } from 'react';
import { useRequest } from '#/components/requests/useRequest';
import { getCartProduct } from '#/screens/hardware/requests/cart';
import { hardwareStorage } from '#/store';

/** The products in the cart. Also updates the count on the cart buttons. */
export function useCart() {
  const cart = useRequest(getCartProduct, [{ page: 1, per_page: 100 }]);
  const { data, isLoading, hasFailed } = cart;
  const { setBatchCartProduct, clearCartProduct } = hardwareStorage();
  const storeCount = useEffectEvent((products: NonNullable<typeof data>) => {
    if (products.length === 0) clearCartProduct();
    else setBatchCartProduct(products.map(({ product_id, quantity }) => ({ id: product_id, quantity })));
  });
  const isCurrent = !isLoading && !hasFailed;
  useEffect(() => {
    if (isCurrent && data) storeCount(data);
  }, [isCurrent, data]);
  return cart;
}
