/*
 * Serves the cart of the user who asks. An entry holds only a product's id and quantity; name and
 * prices are looked up at each request, so the cart shows the current ones. Orders use
 * `removeFromCart` too, to take out what was bought.
 */
import { userIdOf } from '../../core/account.ts';
import { id, number, read } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, route } from '../../core/router.ts';
import { perWorld } from '../../core/world.ts';
import { shopPage } from './paging.ts';
import { findProduct, rowOf } from './products.ts';

type Entry = { product_id: number; quantity: number };

/** Each user's cart, by the user's id. */
const carts = perWorld(() => new Map<number, Entry[]>());

/** The user's cart, newest entry first. */
function cartOf({ world, user }: Asker) {
  const userId = userIdOf(user);
  const cart = carts(world).get(userId) ?? [];
  // Stores a new cart at once, since callers change the returned array in place.
  carts(world).set(userId, cart);
  return cart;
}

export function removeFromCart(asker: Asker, products: readonly number[]) {
  const cart = cartOf(asker);
  // Replaces the contents but keeps the array, because the map holds this one. Ids that aren't in
  // the cart are ignored.
  cart.splice(0, cart.length, ...cart.filter(({ product_id }) => !products.includes(product_id)));
}

export const cartRoutes = [
  route('get', '/api/hw/cart', ({ query, ...asker }) =>
    shopPage(
      cartOf(asker).map(({ product_id, quantity }) => ({
        ...rowOf(asker.world, findProduct(asker.world, product_id)),
        quantity,
      })),
      query,
    ),
  ),

  route('post', '/api/hw/cart', ({ body, ...asker }) => {
    const newEntry = readEntry(asker, body);
    const existing = cartOf(asker).find(({ product_id }) => product_id === newEntry.product_id);
    // Adding 2 to an entry of 3 makes 5, whereas the patch route below sets the quantity to the
    // number sent.
    if (existing) existing.quantity += newEntry.quantity;
    else cartOf(asker).unshift(newEntry);
  }),

  route('patch', '/api/hw/cart', ({ body, ...asker }) => {
    const { product_id, quantity } = readEntry(asker, body);
    const entry = cartOf(asker).find((one) => one.product_id === product_id) ?? refuse(404, '购物车中没有该商品');
    entry.quantity = quantity;
  }),

  route('delete', '/api/hw/cart', ({ query, ...asker }) => {
    removeFromCart(asker, [read(query, { product_id: id('商品') }).product_id]);
  }),
];

function readEntry({ world }: Asker, body: unknown): Entry {
  const entry = read(body, { product_id: id('商品'), quantity: number('数量', 1) });
  const { isOff, minOrder = 1, name } = findProduct(world, entry.product_id);
  if (isOff) refuse(400, `${name}已下架`);
  // Checks the quantity in the request, not the sum in the cart: with a minimum of 5, adding 2 is
  // refused even if 5 are there.
  if (entry.quantity < minOrder) refuse(400, `${name}的起订数量为${minOrder}`);
  return entry;
}
