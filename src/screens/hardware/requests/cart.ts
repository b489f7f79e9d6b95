import { question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { type FromShop, leastOf, type ProductRow, rowsOf, shopPath, toShop } from '#/services/requests/shop';
import type { Id } from '#/services/serviceAddresses';

/** What is ordered, or lies in the cart to be. */
export type CartProduct = ProductRow & { quantity: number; alias?: string; sn?: string };

/** The shop may have raised the least order since: then that many lie there, to be seen, counted and ordered. */
export const getCartProduct = question(
  (param: { page: number; per_page: number }) => toShop('get', shopPath`/api/hw/cart`, param),
  (body: FromShop<{ data?: CartProduct[] | null }>) =>
    rowsOf(body).map((product) => ({ ...product, quantity: Math.max(product.quantity, leastOf(product)) })),
);

type Quantity = { product_id: Id; quantity: number };

export const addProductToCart = (param: Quantity) => requestClient(toShop('post', shopPath`/api/hw/cart`, param));

export const updateCartProduct = (param: Quantity) => requestClient(toShop('patch', shopPath`/api/hw/cart`, param));

export const deleCartProduct = (param: { product_id: Id }) =>
  requestClient(toShop('delete', shopPath`/api/hw/cart`, param));
