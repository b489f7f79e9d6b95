import { useRef, useState } from 'react';
import { useAnswers } from '#/components/requests/useAnswers';
import { useSender } from '#/components/requests/useSender';
import { type CartProduct, getCartProduct, updateCartProduct } from '#/services/requests/shop/products';
import type { Id } from '#/services/serviceAddresses';

/** Sends the quantities that the user gives to products in the cart, one after the other; what is changed again meanwhile is left out. */
export function useQuantities() {
  const { work } = useSender();
  const { mend, callBack } = useAnswers();
  /** What the fields show that have been changed: 0 for too few, which is corrected when the user leaves the field. */
  const shown = useRef(new Map<Id, number>());
  const queue = useRef(Promise.resolve());
  const [refusals, setRefusals] = useState<Record<Id, number>>({});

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
      if (!shown.current.has(product_id))
        setRefusals((before) => ({ ...before, [product_id]: (before[product_id] ?? 0) + 1 }));
    }
  };
  return {
    change({ product_id, min_order }: CartProduct, quantity: number) {
      const isEnough = quantity >= min_order;
      shown.current.set(product_id, isEnough ? quantity : 0);
      if (isEnough) queue.current = queue.current.then(() => send(product_id, quantity));
    },
    /** Changes when a field has to show again what the cart holds. */
    versionOf: (product_id: Id) => refusals[product_id] ?? 0,
    /** Waits until the cart holds what the fields of these products show, and answers whether it can. */
    async settle(products: readonly Id[]) {
      await queue.current;
      return products.every((id) => shown.current.get(id) !== 0);
    },
  };
}
