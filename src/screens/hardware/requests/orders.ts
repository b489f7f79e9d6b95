import { question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { type FromShop, type ProductRow, payload, rowsOf, shopPath, shopRequest } from '#/services/requests/shop';
import type { Id } from '#/services/serviceAddresses';
import type { CartProduct } from './cart';

// The shop counts in yuan, as numbers or texts with two decimals.

/**
 * How an order is delivered. `delivery_pay_type`, who pays the freight: 1 the receiver, 2 the shop, which adds it to the
 * order's amount, 3 nobody, as the school collects the products. `delivery_type`: 1 express, 2 freight to the door, 0 neither.
 */
export type Delivery = { delivery_pay_type: number; delivery_type: number };

/** The names of the carriers. */
export const getDeliveryCompany = question(
  (param: Delivery) => shopRequest('get', shopPath`/api/hw/order/delivery_company`, param),
  ({ data }: FromShop<{ opts?: string[] | null }>) => data.data.opts ?? [],
);

/** `address_id` is missing if no address has been chosen. */
type Shipment = Delivery & { address_id?: Id; delivery_company: string };

export type FeeQuery = Shipment & { products: { product_id: Id; quantity: number }[] };

export type HardwareFee = Record<'productFee' | 'packFee' | 'deliveryFee' | 'orderAmount', number | string>;

export const calculatePrice = question(
  (param: FeeQuery) => shopRequest('post', shopPath`/api/hw/order/fee`, param),
  payload<HardwareFee>,
);

export type HardwareOrderBody = Shipment & {
  products: { product_id: Id; quantity: number; price: number | string }[];
  remark: string;
  /** 1 for a transfer, else 0. */
  pay_mode: number;
  /** One of `payBy`. */
  pay_method: number;
  /** The picture that proves a transfer, "" for none. */
  pay_proof_url: string;
};

/** The new price of a product. */
export type ChangedPrice = Pick<CartProduct, 'product_id' | 'discount_price'> & { reqPrice: number | string };

/** Without `order`, no order was created, because prices have changed. */
type NewOrder = {
  order?: { order_id: Id; order_no: string };
  code?: string;
  priceChangedProducts?: ChangedPrice[];
};

export async function createOrder(param: HardwareOrderBody): Promise<NewOrder> {
  const answer = await requestClient<Partial<FromShop<NewOrder>>>(
    shopRequest('post', shopPath`/api/hw/order/create`, param),
  );
  return answer.data?.data ?? {};
}

/** Pays from the school's wallet. */
export const balancePay = (param: { order_id: Id }) =>
  requestClient(shopRequest('post', shopPath`/api/hw/order/balance-pay`, param));

export const cancelOrder = (param: { order_id: Id }) =>
  requestClient(shopRequest('patch', shopPath`/api/hw/order/cancel`, param));

export type HardwareOrderRow = {
  order_id: Id;
  /** See `orderStatusFilter`. */
  order_status: number;
  order_amount: number | string;
  order_products?: { name: string }[] | null;
};

export const getOrderList = question(
  (param: { page: number; per_page: number }) => shopRequest('get', shopPath`/api/hw/order`, param),
  rowsOf<HardwareOrderRow>,
);

/** Times are texts to display. Fields that don't apply are empty or missing. */
export type HardwareOrder = {
  order?: {
    order_id: Id;
    order_no: string;
    /** See `orderStatusFilter`. */
    order_status?: number;
    /** See `payStatusFilter`. */
    pay_status?: number;
    /** 1: a transfer. */
    pay_mode: number;
    create_time: string;
    pay_time?: string;
    /** When the shop reviewed the payment. */
    financial_check_time?: string;
    product_fee?: number | string;
    order_amount: number | string;
    pay_proof_url?: string;
    remark?: string;
  };
  institution?: { name: string };
  orderDelivery?: Delivery & {
    delivery_company?: string;
    delivery_fee?: number | string;
    pack_fee?: number | string;
    address_name?: string;
    address_mobile?: string;
    full_address?: string;
  };
  orderProductDetails?: ProductRow[] | null;
  /** `delivery_id`: the carrier's tracking number. */
  orderSendRecordList?: { product_id: Id; product?: { name: string }; delivery_id: string }[] | null;
  /** `status` 1: signed. */
  contract?: { id: Id; status: number };
};

export const getOrderDetail = question(
  (param: { order_id: Id }) => shopRequest('get', shopPath`/api/hw/order/detail`, param),
  payload<HardwareOrder>,
);
