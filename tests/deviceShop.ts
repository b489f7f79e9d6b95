import type { Page } from '@playwright/test';
import { expect, type World } from './preview';
import { press, sees } from './userActions';

/** Sends the device shop what the app would send it. */
export const askShop = async <Payload>(world: World, method: string, url: string, param: object = {}) => {
  const { data } = await world
    .as('principal')
    .post<object, { data: { data: Payload } }>('/v1/crm/query', { method, url, param });
  return data.data;
};

/** The bodies of the requests that the app has sent to the device shop. */
export async function shopRequests(world: World, method: string, url: string) {
  const calls = (await world.requests('/v1/crm/query')).map(
    ({ body }) => body as { method: string; url: string; param: object },
  );
  return calls.filter((call) => call.method === method && call.url === url).map(({ param }) => param);
}

export const fillCart = async (world: World, products: Record<number, number>) => {
  for (const [id, quantity] of Object.entries(products))
    await askShop(world, 'post', '/api/hw/cart', { product_id: Number(id), quantity });
};

/** The field with a product's quantity in the cart. */
export const quantityOf = (page: Page, name: string) =>
  page.getByRole('group', { name, exact: true }).last().getByRole('textbox', { name: '数量' });

/** Ticks products in the cart and goes on to the order. */
export async function settle(page: Page, ...names: string[]) {
  for (const name of names) await page.getByRole('checkbox', { name, exact: true }).click();
  await press(page, `结算（${names.length}）`);
  await sees(page, '运费付款方式');
  await expect(page.getByText('计算中...')).toHaveCount(0); // nothing is ordered before its price is known
}
