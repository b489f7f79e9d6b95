import { read, text } from '../../core/fields.ts';
import { answerWith, route } from '../../core/router.ts';
import { addressRoutes } from './addresses.ts';
import { cartRoutes } from './cart.ts';
import { freightRoutes } from './freight.ts';
import { orderRoutes } from './orderRoutes.ts';
import { productRoutes } from './products.ts';

/** The device shop's own service. Only the relay below reaches it. */
const shopRoutes = [...addressRoutes, ...productRoutes, ...cartRoutes, ...freightRoutes, ...orderRoutes];

export const relayRoutes = [
  route('post', '/v1/crm/query', async ({ body, request, ...call }) => {
    const { method, url } = read(body, { method: text('请求方式'), url: text('请求地址') });
    const param = (body as { param?: Record<string, string> }).param ?? {};
    const answer = answerWith(shopRoutes, {
      ...call,
      request: { ...request, method, path: url, query: param, body: param },
    });
    // The API's response contains the response of the shop's service, which contains the data.
    return { data: { data: (await answer) ?? {} } };
  }),
];
