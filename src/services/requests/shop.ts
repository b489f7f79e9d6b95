import { nonEmpty } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import { encodeAddress } from '#/utils/address';

// The device shop. Its amounts are in yuan, as numbers or as strings with two decimals.

export type Product = {
  product_id: Id;
  model: string;
  price: number | string;
  /** See `productPrice`. */
  discount_price?: number | string | null;
  images?: string[] | null;
  /** 1: for sale. */
  status: number;
  /** See `minQuantityOf`. */
  min_order?: number | null;
  /** 0 any carrier, 1 express only, 2 freight only. */
  delivery_type: number;
};

/** The smallest quantity of a product that can be ordered. */
export const minQuantityOf = ({ min_order }: Pick<Product, 'min_order'>) => Number(min_order) || 1;

/** A product in a list, in the cart or in an order. */
export type ProductRow = Product & { product_name: string; image?: string; quantity?: number };

/** A request to the device shop, a separate service to which the platform forwards requests. */
export const shopRequest = (method: 'get' | 'post' | 'patch' | 'delete', url: string, param: object) => ({
  url: eduUrl`/v1/crm/query`,
  method: 'post',
  data: { param, method, url },
  isForAnyChild: true,
});

/** The platform's body contains the shop's body, which contains the payload. */
export type FromShop<Payload> = { data: { data: Payload } };

export const shopPath = (path: TemplateStringsArray, ...values: Id[]) => encodeAddress(path, values);

/** `read` of a question whose payload is the record itself. */
export const payload = <Payload extends object>({ data }: FromShop<Payload>) => nonEmpty(data.data);

/** `read` of a question whose payload is a page of rows. A missing page counts as empty. */
export const rowsOf = <Row>({ data }: FromShop<{ data?: Row[] | null }>) => data.data.data ?? [];
