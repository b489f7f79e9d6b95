import { useRef, useState } from 'react';
import { useAnswers } from '#/components/requests/useAnswers';
import { useSender } from '#/components/requests/useSender';
import { type CartProduct, getCartProduct, updateCartProduct } from '#/services/requests/shop/products';
import type { Id } from '#/services/serviceAddresses';

/**
 * Sends the quantities that the user gives to products in the cart: of each product one at a time, and of those that wait
 * meanwhile the last one alone.
 */
export function useQuantities() {
  const { work } = useSender();
  const { mend, callBack } = useAnswers();
  const wanted = useRef(new Map<Id, number>());
  const sending = useRef(new Map<Id, Promise<void>>());
  /** Whose fields hold none, or too few: they are corrected when the user leaves them. */
  const unfinished = useRef(new Set<Id>());
  const [refusals, setRefusals] = useState<Record<Id, number>>({});

  const send = async (product_id: Id) => {
    for (let quantity = take(wanted.current, product_id); quantity; quantity = take(wanted.current, product_id)) {
      const param = { quantity, product_id };
      const isTaken = await work(() => updateCartProduct(param)).then(
        () => true,
        () => false,
      );
      if (isTaken) mend(getCartProduct, (row) => (row.product_id === product_id ? { ...row, ...param } : row));
      else if (!wanted.current.has(product_id)) {
        await callBack();
        if (!wanted.current.has(product_id))
          setRefusals((before) => ({ ...before, [product_id]: (before[product_id] ?? 0) + 1 }));
      }
    }
    sending.current.delete(product_id);
  };
  return {
    change({ product_id, min_order }: CartProduct, quantity: number) {
      if (quantity < min_order) return void unfinished.current.add(product_id);
      unfinished.current.delete(product_id);
      wanted.current.set(product_id, quantity);
      if (!sending.current.has(product_id)) sending.current.set(product_id, send(product_id));
    },
    /** Changes when the field has to show again what the cart holds. */
    versionOf: (product_id: Id) => refusals[product_id] ?? 0,
    /** Waits until the cart holds what the fields of these products show, and answers whether it can. */
    async settle(products: readonly Id[]) {
      await Promise.all(sending.current.values());
      return !products.some((id) => unfinished.current.has(id));
    },
  };
}

function take(from: Map<Id, number>, id: Id) {
  const found = from.get(id);
  from.delete(id);
  return found;
}
