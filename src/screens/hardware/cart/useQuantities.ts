import { useRef, useState } from 'react';
import { useAnswers } from '#/components/requests/useAnswers';
import { useSender } from '#/components/requests/useSender';
import { leastOf } from '#/components/shop/leastOf';
import { type CartProduct, getCartProduct, updateCartProduct } from '#/services/requests/shop/products';
import type { Id } from '#/services/serviceAddresses';

/** Sends the quantities that the user gives to products in the cart, one after the other; what is changed again meanwhile is left out. */
export function useQuantities() {
  const { work } = useSender();
  const { mend, callBack } = useAnswers();
  /** What the fields show that have been changed: 0 for too few, which is corrected when the user leaves the field. */
  const shown = useRef(new Map<Id, number>());
  const queue = useRef(Promise.resolve());
  const [versions, setVersions] = useState<Record<Id, number>>({});
  const showAgain = (id: Id) => setVersions((before) => ({ ...before, [id]: (before[id] ?? 0) + 1 }));

  const send = async (product_id: Id, quantity: number) => {
    const isShown = () => shown.current.get(product_id) === quantity;
    if (!isShown()) return;
    try {
      await work(() => updateCartProduct({ quantity, product_id }));
      if (isShown()) mend(getCartProduct, (row) => (row.product_id === product_id ? { ...row, quantity } : row));
    } catch {
      if (!isShown()) return;
      shown.current.delete(product_id);
      await callBack();
      if (!shown.current.has(product_id)) showAgain(product_id);
    }
  };
  return {
    change(product: CartProduct, quantity: number) {
      const { product_id } = product;
      const isEnough = quantity >= leastOf(product);
      shown.current.set(product_id, isEnough ? quantity : 0);
      if (isEnough) queue.current = queue.current.then(() => send(product_id, quantity));
    },
    /** Resolves when no change is on its way any more: a late one could put back what has been taken out. */
    areSent: () => queue.current,
    /** Changes when a field has to show again what the cart holds. */
    versionOf: (product_id: Id) => versions[product_id] ?? 0,
    /** Waits until the cart holds what the fields of these products show, and answers whether it does. */
    async settle(products: readonly Id[]) {
      const wanted = products.map((id) => shown.current.get(id));
      await queue.current;
      for (const id of products) {
        if (shown.current.get(id) !== 0) continue;
        shown.current.delete(id); // a field that was scrolled away hasn't corrected itself
        showAgain(id);
      }
      return products.every((id, place) => wanted[place] !== 0 && shown.current.get(id) === wanted[place]);
    },
  };
}
