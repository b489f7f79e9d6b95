import type { Id } from '#/services/serviceAddresses';
import { keptStore } from './keptStore';

/** `id` is the product's. */
export type CartEntry = { id: Id; quantity: number };

type CartState = {
  cartProduct: readonly CartEntry[];
  /** Adds one that isn't there yet. */
  setCartProduct(entry: CartEntry): void;
  setBatchCartProduct(entries: readonly CartEntry[]): void;
  removeCartProduct(gone: CartEntry | readonly CartEntry[]): void;
  clearCartProduct(): void;
};

/** What the device shop's cart held when it was last seen: its buttons count it without a request. */
export const hardwareStorage = keptStore<CartState>('app-hardwareStore', (keep) => ({
  cartProduct: [],
  setCartProduct: (entry) =>
    void keep(({ cartProduct }) => ({
      cartProduct: cartProduct.some(isSame(entry)) ? cartProduct : [...cartProduct, entry],
    })),
  setBatchCartProduct: (cartProduct) => void keep({ cartProduct }),
  removeCartProduct: (gone) =>
    void keep(({ cartProduct }) => ({
      cartProduct: cartProduct.filter((entry) => ![gone].flat().some(isSame(entry))),
    })),
  clearCartProduct: () => void keep({ cartProduct: [] }),
}));

const isSame =
  ({ id }: CartEntry) =>
  (other: CartEntry) =>
    String(other.id) === String(id);
