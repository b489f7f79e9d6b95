import { filled } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import { encodeAddress } from '#/utils/address';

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
