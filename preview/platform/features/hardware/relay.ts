import { read, text } from '../../core/fields.ts';
import { answerWith, route } from '../../core/router.ts';
import { addressRoutes } from './addresses.ts';

/** The device shop's own service. Only the relay below reaches it. */
const shopRoutes = [
  ...addressRoutes,
  route('get', '/api/hw/order/delivery_company', ({ query }) => ({
    opts: carriers[String(query.delivery_type)] ?? [],
  })),
];

/** By `delivery_type`: 1 express, 2 freight to the door. */
const carriers: Record<string, string[]> = {
  1: ['顺丰速运', '京东快递', '中通快递'],
  2: ['德邦物流', '安能物流'],
};

export const relayRoutes = [
  route('post', '/v1/crm/query', async ({ body, asked, ...call }) => {
    const { method, url } = read(body, { method: text('请求方式'), url: text('请求地址') });
    const param = (body as { param?: Record<string, string> }).param ?? {};
    const answer = answerWith(shopRoutes, {
      ...call,
      asked: { ...asked, method, path: url, query: param, body: param },
    });
    // The API's body holds the service's, and that one the payload.
    return { data: { data: (await answer) ?? {} } };
  }),
];
