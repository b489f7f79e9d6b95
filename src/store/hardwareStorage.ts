import type { Id } from '#/services/serviceAddresses';
import { persistedStore } from './persistedStore';

/** `id` is the product's. */
export type CartEntry = { id: Id; quantity: number };

type CartState = {
  cartProduct: readonly CartEntry[];
  /** Adds the product, unless it is in the cart already. */
  setCartProduct(entry: CartEntry): void;
  setBatchCartProduct(entries: readonly CartEntry[]): void;
  removeCartProduct(removed: CartEntry | readonly CartEntry[]): void;
  clearCartProduct(): void;
};

/** The device shop's cart as last loaded, so that cart buttons can show its count without a request. */
export const hardwareStorage = persistedStore<CartState>('app-hardwareStore', (keep) => ({
  cartProduct: [],
  setCartProduct: (entry) =>
    void keep(({ cartProduct }) => ({
      cartProduct: cartProduct.some(isSame(entry)) ? cartProduct : [...cartProduct, entry],
    })),
  setBatchCartProduct: (cartProduct) => void keep({ cartProduct }),
  removeCartProduct: (removed) =>
    void keep(({ cartProduct }) => ({
      cartProduct: cartProduct.filter((entry) => ![removed].flat().some(isSame(entry))),
    })),
  clearCartProduct: () => void keep({ cartProduct: [] }),
}));

const isSame =
  ({ id }: CartEntry) =>
  (other: CartEntry) =>
    String(other.id) === String(id);
