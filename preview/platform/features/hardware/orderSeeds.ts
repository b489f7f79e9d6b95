import type { World } from '../../core/world.ts';
import type { SeedOrder } from '../../school/orders.ts';
import { schoolTimeAgo } from '../../school/schoolTime.ts';
import type { OrderForm } from './records.ts';

/**
 * Past orders, newest first. The last two have contracts, of which only the last one is signed. One of the two products of 9021
 * has been sent.
 */
export function seedOrders(world: World): (OrderForm & { seed: SeedOrder; isPaid: boolean })[] {
  const createdAgo = (orderId: number, days: number, minutes = 0) => ({
    orderId,
    createTime: schoolTimeAgo(world, days, minutes).unix(),
  });
  const byExpress = {
    address_id: 1,
    delivery_pay_type: 2,
    delivery_type: 1,
    delivery_company: '顺丰速运',
  } as const;
  const attendance = {
    products: [
      { product_id: 202, quantity: 2 },
      { product_id: 204, quantity: 200 },
    ],
    ...byExpress,
  };
  const remark = '';
  return [
    {
      seed: createdAgo(9023, 1),
      isPaid: false,
      payMethod: 1,
      remark: '请在工作日送货',
      shipment: { products: [{ product_id: 305, quantity: 3 }], ...byExpress },
    },
    { seed: createdAgo(9021, 1, 10), isPaid: true, payMethod: 4, remark, shipment: attendance },
    { seed: createdAgo(9022, 90), isPaid: true, payMethod: 4, remark, shipment: attendance },
  ];
}
