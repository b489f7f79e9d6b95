import { question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import type { Id } from '#/services/serviceAddresses';
import { type FromShop, payload, rowsOf, shopPath, toShop } from './relay';

// The shop counts in yuan, as numbers or texts with two decimals.

/** `children`: its own categories; they have none. */
export type HardwareCategory = { category_id: Id; name: string; children?: HardwareCategory[] | null };

export const getProductCategory = question(
  (param: object = {}) => toShop('get', shopPath`/api/hw/category`, param),
  ({ data }: FromShop<HardwareCategory[] | null>) => data.data ?? [],
);

type Product = {
  product_id: Id;
  model: string;
  price: number | string;
  /** See `priceOf`. */
  discount_price?: number | string | null;
  images?: string[] | null;
  /** 1: on the shelf. */
  status: number;
  /** See `leastOf`. */
  min_order?: number | null;
  /** 0 any carrier, 1 express only, 2 freight only. */
  delivery_type: number;
};

/** How many pieces of a product are ordered at least. */
export const leastOf = ({ min_order }: Pick<Product, 'min_order'>) => Number(min_order) || 1;

/** A product as it stands in lists, in the cart and in an order. */
export type ProductRow = Product & { product_name: string; image?: string; quantity?: number };

/** `category_id` 0: all of them. */
export const getProduct = question(
  (param: { page: number; per_page: number } & ({ category_id: Id } | { keyword: string })) =>
    toShop('get', shopPath`/api/hw/product`, param),
  rowsOf<ProductRow>,
);

export type HardwareProduct = Product & {
  name: string;
  /** Unix seconds. */
  discount_end_time?: number | null;
  /** In kg. */
  weight: number | string;
  /** In cubic metres. */
  volume?: number | string | null;
  /** Travels in a wooden frame. */
  is_pack: unknown;
  sn?: string;
  alias?: string;
  /** HTML. */
  description?: string | null;
};

export const getProductDetail = question(
  (param: { product_id: Id }) => toShop('get', shopPath`/api/hw/product/${param.product_id}`, param),
  payload<HardwareProduct>,
);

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
