import { hardwareStorage } from '#/store';

/** How many products lie in the cart. */
export const useCartCount = () => hardwareStorage(({ cartProduct }) => cartProduct.length);
