import { question } from '#/services/question';
import {
  type FromShop,
  type Product,
  type ProductRow,
  payload,
  rowsOf,
  shopPath,
  shopRequest,
} from '#/services/requests/shop';
import type { Id } from '#/services/serviceAddresses';

// The shop counts in yuan, as numbers or texts with two decimals.

/** `children`: its subcategories, which have no `children`. */
export type HardwareCategory = { category_id: Id; name: string; children?: HardwareCategory[] | null };

export const getProductCategory = question(
  (param: object = {}) => shopRequest('get', shopPath`/api/hw/category`, param),
  ({ data }: FromShop<HardwareCategory[] | null>) => data.data ?? [],
);

/** `category_id` 0: all products. */
export const getProduct = question(
  (param: { page: number; per_page: number } & ({ category_id: Id } | { keyword: string })) =>
    shopRequest('get', shopPath`/api/hw/product`, param),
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
  /** Whether it is packed in a wooden frame. */
  is_pack: unknown;
  sn?: string;
  alias?: string;
  /** HTML. */
  description?: string | null;
};

export const getProductDetail = question(
  (param: { product_id: Id }) => shopRequest('get', shopPath`/api/hw/product/${param.product_id}`, param),
  payload<HardwareProduct>,
);
