import { filled } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import { encodeAddress } from '#/utils/address';

// The device shop, which counts in yuan, as numbers or texts with two decimals.

export type Product = {
  product_id: Id;
  model: string;
  price: number | string;
  /** See `productPrice`. */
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

/** The device shop is a service of its own, which the platform relays. */
export const toShop = (method: 'get' | 'post' | 'patch' | 'delete', url: string, param: object) => ({
  url: eduUrl`/v1/crm/query`,
  method: 'post',
  data: { param, method, url },
  isForAnyChild: true,
});

/** The API's body holds the shop's, and that one the payload. */
export type FromShop<Payload> = { data: { data: Payload } };

export const shopPath = (path: TemplateStringsArray, ...values: Id[]) => encodeAddress(path, values);

/** `read` of a question whose payload is the record itself. */
export const payload = <Payload extends object>({ data }: FromShop<Payload>) => filled(data.data);

/** `read` of a question whose payload is a page of rows; a missing one has none. */
export const rowsOf = <Row>({ data }: FromShop<{ data?: Row[] | null }>) => data.data.data ?? [];
