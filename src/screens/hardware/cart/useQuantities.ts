import { useReducer, useRef, useState } from 'react';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { useSender } from '#/components/requests/useSender';
import { type CartProduct, deleCartProduct, getCartProduct, updateCartProduct } from '#/screens/hardware/requests/cart';
import { minQuantityOf } from '#/services/requests/shop';
import type { Id } from '#/services/serviceAddresses';

export type Quantities = ReturnType<typeof useQuantities>;

/** Sends changed quantities of products in the cart, one after the other. Skips those that have been changed again. */
export function useQuantities() {
  const { work } = useSender();
  const { updateCache, reloadAll } = useAnswerCache();
  /**
   * Quantities that the fields show but the cart doesn't have yet, by product. 0: less than the minimum, which the field
   * corrects on blur.
   */
  const unsent = useRef(new Map<Id, number>());
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  const failures = useRef(0);
  const queue = useRef(Promise.resolve());
  const [versions, setVersions] = useState<Record<Id, number>>({});
  const resetField = (id: Id) => setVersions((before) => ({ ...before, [id]: (before[id] ?? 0) + 1 }));

  const send = async (product_id: Id, quantity: number) => {
    const isShown = () => unsent.current.get(product_id) === quantity;
    if (!isShown()) return;
    try {
      await work(() => updateCartProduct({ quantity, product_id }));
      if (!isShown()) return;
      unsent.current.delete(product_id);
      updateCache(getCartProduct, (row) => (row.product_id === product_id ? { ...row, quantity } : row));
    } catch {
      if (!isShown()) return;
      failures.current += 1;
      unsent.current.delete(product_id);
      await reloadAll();
      if (!unsent.current.has(product_id)) resetField(product_id);
    }
  };
  return {
    change(product: CartProduct, quantity: number) {
      const { product_id } = product;
      const isEnough = quantity >= minQuantityOf(product);
      unsent.current.set(product_id, isEnough ? quantity : 0);
      rerender();
      if (isEnough) queue.current = queue.current.then(() => send(product_id, quantity));
    },
    /** The product with the quantity that its field shows, even if that hasn't been sent yet. */
    shown: (product: CartProduct) => ({
      ...product,
      quantity: unsent.current.get(product.product_id) || product.quantity,
    }),
    /**
     * Removes a product after all earlier changes have been sent: a late one could add it again. `waitUntilSent` waits for this,
     * too.
     */
    async remove(product_id: Id) {
      const removal = queue.current.then(() => deleCartProduct({ product_id }));
      queue.current = removal.then(
        () => void unsent.current.delete(product_id),
        () => {},
      );
      await removal;
    },
    /** The `key` of the row: changes when its field must show the cart's quantity again. */
    versionOf: (product_id: Id) => versions[product_id] ?? 0,
    /**
     * Waits until all changes have been sent, then returns the products with the quantities that their fields show. Returns
     * undefined if a change has failed or a quantity is below the minimum.
     */
    async waitUntilSent(products: readonly CartProduct[]) {
      const shown = products.map((product) => ({
        ...product,
        quantity: unsent.current.get(product.product_id) ?? product.quantity,
      }));
      const failed = failures.current;
      await queue.current;
      for (const { product_id } of products) {
        if (unsent.current.get(product_id) !== 0) continue;
        unsent.current.delete(product_id); // a field that was scrolled away hasn't corrected itself
        resetField(product_id);
      }
      const areAllSent = shown.every(({ product_id, quantity }) => quantity > 0 && !unsent.current.has(product_id));
      return areAllSent && failures.current === failed ? shown : undefined;
    },
  };
}
