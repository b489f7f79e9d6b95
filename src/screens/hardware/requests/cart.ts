import { question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { type FromShop, minQuantityOf, type ProductRow, rowsOf, shopPath, shopRequest } from '#/services/requests/shop';
import type { Id } from '#/services/serviceAddresses';

/** A product in the cart or in an order. */
export type CartProduct = ProductRow & { quantity: number; alias?: string; sn?: string };

/** Each quantity is at least the product's minimum, which the shop may have raised since the product was added. */
export const getCartProduct = question(
  (param: { page: number; per_page: number }) => shopRequest('get', shopPath`/api/hw/cart`, param),
  (body: FromShop<{ data?: CartProduct[] | null }>) =>
    rowsOf(body).map((product) => ({ ...product, quantity: Math.max(product.quantity, minQuantityOf(product)) })),
);

type Quantity = { product_id: Id; quantity: number };

export const addProductToCart = (param: Quantity) => requestClient(shopRequest('post', shopPath`/api/hw/cart`, param));

export const updateCartProduct = (param: Quantity) =>
  requestClient(shopRequest('patch', shopPath`/api/hw/cart`, param));

export const deleCartProduct = (param: { product_id: Id }) =>
  requestClient(shopRequest('delete', shopPath`/api/hw/cart`, param));
