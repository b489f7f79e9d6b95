/*
 * Takes orders for devices and shows how they are getting on. Creating one checks the products and
 * prices first, then builds the order and puts it at the front of the world's list; payment, or a
 * transfer's proof, leads to the contract and clears the products from the cart. The other routes
 * find an order by its id, and its status is worked out anew by `progressOf` at each request
 * instead of being stored.
 */
import { id, list, number, oneOf, optional, read, record, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { type Call, checkPermission, route } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { TRANSFER } from '../../school/orders.ts';
import { school } from '../../school/school.ts';
import { addContract, contractOf } from '../contract/contracts.ts';
import { payFromWallet } from '../wallet/payFromWallet.ts';
import { removeFromCart } from './cart.ts';
import { shipment } from './freight.ts';
import { createDeviceOrder, type DeviceOrder, deviceOrders, termsOf } from './orders.ts';
import { shopPage } from './paging.ts';
import { costOf, findProduct, rowOf, yuan } from './products.ts';
import { progressOf, textOf } from './progress.ts';

export const orderRoutes = [
  route('post', '/api/hw/order/create', ({ world, user, body }) => {
    const { products, remark, pay_method, pay_mode, pay_proof_url, ...rest } = read(body, {
      ...shipment,
      products: list('商品', record({ product_id: id('商品'), quantity: number('数量', 1), price: number('价格', 0) })),
      remark: optional(text('备注', 100), ''),
      pay_mode: oneOf('支付方式', [0, 1]),
      pay_method: oneOf('支付方式', [1, 2, 3, 4]),
      pay_proof_url: optional(text('付款凭据'), ''),
    });
    // Mode 1 is the transfer, which finishes the order below without waiting for payment, so the
    // proof must come with the request.
    if (pay_mode === 1 && !pay_proof_url) refuse(400, '请上传付款凭据');
    const priceChangedProducts = products.flatMap(({ product_id, price }) => {
      const product = findProduct(world, product_id);
      if (product.isOff) refuse(400, `${product.name}已下架`);
      // The app sends yuan, the shop counts in fen. Without rounding, 19.99 * 100 gives
      // 1998.9999999999998 and an unchanged price would look changed.
      if (Math.round(price * 100) === costOf(product)) return [];
      const { price: reqPrice, discount_price } = rowOf(world, product);
      return [{ product_id, reqPrice, discount_price }];
    });
    // Ends before anything is created, so the cart and the list of orders stay as they are. The
    // answer holds the current prices of just the products that differ.
    if (priceChangedProducts.length > 0) return { code: 'PRODUCT_CHANGED', priceChangedProducts };

    const orderForm = { shipment: { products, ...rest }, remark, payMethod: pay_method, payProofUrl: pay_proof_url };
    /** Called when the order is paid, or at once for a transfer: adds the contract, removes the products from the cart. */
    const finishOrder = () => {
      // `order` is declared below, so this function may run only after `createDeviceOrder` has
      // returned.
      const { orderId, createTime } = order.payment;
      // The contract shows that the order has been finished before. A second call stops here, so
      // it adds no second contract and leaves alone products that were put in the cart since.
      if (contractOf(world, orderId)) return;
      addContract(world, { orderId, type: 3, createTime, terms: termsOf(order) });
      const ordered = products.map(({ product_id }) => product_id);
      removeFromCart({ world, user }, ordered);
    };
    const order = createDeviceOrder(world, orderForm, finishOrder);
    if (pay_mode === 1) finishOrder();
    // Added at the front because the list is kept newest first and `shopPage` cuts its pages in
    // that order.
    deviceOrders(world).unshift(order);
    const { orderId, orderNo } = order.payment;
    return { order: { order_id: orderId, order_no: orderNo } };
  }),

  route('post', '/api/hw/order/balance-pay', (call) => {
    checkPermission(call, 'wallet', '使用钱包支付');
    payFromWallet(call.world, find(call).payment.orderNo);
  }),

  route('patch', '/api/hw/order/cancel', (call) => {
    const order = find(call);
    // `payTime` is above 0 once the order is paid.
    if (order.payment.payTime > 0) refuse(400, '该订单已支付，无法取消');
    order.isCancelled = true;
  }),

  route('get', '/api/hw/order', ({ world, query }) => {
    const page = shopPage(deviceOrders(world), query);
    // Rows are made after paging, so progress is worked out only for the orders on this page.
    return { ...page, data: page.data.map((order) => rowFor(world, order)) };
  }),

  route('get', '/api/hw/order/detail', (call) => detailOf(call.world, find(call))),
];

/**
 * Reads the id from the body even for a GET: the relay passes the same parameters as query and as
 * body.
 */
function find({ world, body }: Pick<Call, 'world' | 'body'>) {
  const { order_id } = read(body, { order_id: id('订单') });
  return deviceOrders(world).find(({ payment }) => payment.orderId === order_id) ?? refuse(404, '该订单不存在');
}

const rowFor = (world: World, order: DeviceOrder) => ({
  order_id: order.payment.orderId,
  order_status: progressOf(world, order).orderStatus,
  order_amount: yuan(order.fees.orderAmount),
  order_products: order.items.map(({ product_name }) => ({ name: product_name })),
});

function detailOf(world: World, order: DeviceOrder) {
  // Once the payment is checked, one more item counts as sent after each full day. An order of two
  // items has status 2 on the first day, 4 on the second and 3 from then on.
  const { payStatus, orderStatus, checkTime, sent } = progressOf(world, order);
  const { payment, items, fees, shipment, address, remark } = order;
  const contract = contractOf(world, payment.orderId);
  return {
    order: {
      order_id: payment.orderId,
      order_no: payment.orderNo,
      order_status: orderStatus,
      pay_status: payStatus,
      pay_mode: payment.payMethod === TRANSFER ? 1 : 0,
      create_time: textOf(payment.createTime),
      pay_time: textOf(payment.payTime),
      financial_check_time: checkTime,
      product_fee: yuan(fees.productFee),
      order_amount: yuan(fees.orderAmount),
      pay_proof_url: payment.payProofUrl ?? '',
      remark,
    },
    institution: { name: school(world).name },
    orderDelivery: {
      delivery_pay_type: shipment.delivery_pay_type,
      delivery_type: shipment.delivery_type,
      delivery_company: shipment.delivery_company,
      delivery_fee: yuan(fees.deliveryFee),
      pack_fee: yuan(fees.packFee),
      address_name: address?.name ?? '',
      address_mobile: address?.mobile ?? '',
      full_address: address?.full_address ?? '',
    },
    orderProductDetails: items,
    orderSendRecordList: sent.map(({ product_id, product_name }) => ({
      product_id,
      product: { name: product_name },
      delivery_id: `SF${payment.orderId}${product_id}`,
    })),
    contract: contract && { id: contract.contractId, status: contract.status },
  };
}
