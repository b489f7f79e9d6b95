import { hardwareStorage } from '#/store';

/** How many products are in the cart. */
export const useCartCount = () => hardwareStorage(({ cartProduct }) => cartProduct.length);
