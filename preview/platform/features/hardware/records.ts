import type { Order } from '../../school/orders.ts';
import type { Shipment } from './freight.ts';

/** What somebody orders. */
export type Wish = Pick<Order, 'payMethod' | 'payProofUrl'> & { shipment: Shipment; remark: string };
