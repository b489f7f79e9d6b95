import type { Order } from '../../school/orders.ts';
import type { Shipment } from './freight.ts';

/** The data with which somebody places an order. */
export type OrderForm = Pick<Order, 'payMethod' | 'payProofUrl'> & { shipment: Shipment; remark: string };
