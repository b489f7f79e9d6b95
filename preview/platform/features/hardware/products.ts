/*
 * Holds the products on sale in each world and turns them into what the app reads. Amounts stay in
 * fen inside and become text in yuan only in the answers. The cart, fees and orders all look up
 * products here with `findProduct`, so a change through `stockRoutes` shows in their next request.
 */
import { id, number, optional, read, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { richText } from '../../core/richText.ts';
import { route, staffRoute } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { shopPage } from './paging.ts';
import { products as assortment, categories, type Product } from './productSeeds.ts';

/**
 * Each world gets its own copies, so a changed price stays in that world. The copies are shallow:
 * replace a list such as `pictures` instead of changing it.
 */
const shop = perWorld((world) => ({
  openedAt: world.now(),
  products: assortment.map((product) => ({ ...product })),
}));

export const findProduct = (world: World, id: number) =>
  shop(world).products.find((product) => product.id === id) ?? refuse(404, '该商品不存在');

/** The price to pay for one, in fen. */
export const costOf = ({ price, discount }: Product) => discount ?? price;

/**
 * Gives text with two decimals, 1990 becoming "19.90", so add up in fen first and convert last.
 */
export const yuan = (fen: number) => (fen / 100).toFixed(2);

/** The fields that lists, the cart, orders and the product's own page have in common. */
const commonFields = (world: World, product: Product) => ({
  product_id: product.id,
  model: product.model,
  price: yuan(product.price),
  discount_price: product.discount === undefined ? '' : yuan(product.discount),
  images: product.pictures.map((name) => `${world.mediaUrl}/production/photos/${name}.jpg`),
  status: product.isOff ? 0 : 1,
  min_order: product.minOrder ?? 1,
  delivery_type: product.delivery ?? 0,
});

export const rowOf = (world: World, product: Product) => ({
  ...commonFields(world, product),
  product_name: product.name,
});

export const productRoutes = [
  route('get', '/api/hw/category', () => categories),

  route('get', '/api/hw/product', ({ world, query }) => {
    const { category_id: category, keyword } = read(query, {
      category_id: optional(id('分类'), 0),
      keyword: optional(text('关键词', 15), ''),
    });
    // Category 0 stands for all. A parent category also finds the products of its children. The
    // keyword may be in the name or the model, in upper or lower case.
    const isFound = (product: Product) =>
      (category === 0 || product.category === category || parentOf(product.category) === category) &&
      `${product.name} ${product.model}`.toLowerCase().includes(keyword.toLowerCase());
    const found = shop(world).products.filter(isFound);
    return shopPage(
      found.map((product) => rowOf(world, product)),
      query,
    );
  }),

  route('get', '/api/hw/product/:id', ({ world, params }) => {
    const product = findProduct(world, Number(params.id));
    // A discount's days count from the time the shop opened, not from the request, so its end
    // stays the same each time the page is loaded.
    const { openedAt } = shop(world);
    const { discountDays, name, weight, volume, isPack = false, model } = product;
    return {
      ...commonFields(world, product),
      name,
      discount_end_time: discountDays === undefined ? 0 : openedAt.add(discountDays, 'day').unix(),
      weight,
      volume: volume ?? 0,
      is_pack: isPack,
      sn: `SN-${model}`,
      alias: name,
      description: richText(description(product), world.mediaUrl, openedAt),
    };
  }),
];

/**
 * Gives undefined for a category that is nobody's child, and looks only one level deep.
 */
const parentOf = (category: number) =>
  categories.find(({ children }) => children?.some(({ category_id }) => category_id === category))?.category_id;

const description = ({ name, pictures, category }: Product) => `## ${name}
专为幼儿园设计，边角圆润，材料环保。
${pictures.map((picture) => `![${picture}]`).join('\n')}
- 一年质保，全国联保
- ${category < 20 ? '接入后家长可在线看娃' : '提供安装指导与使用培训'}
- 支持开具增值税发票`;

/** Changes by the shop itself, in fen. The app can't make them. */
export const stockRoutes = [
  staffRoute('put', '/shop/products/:id', ({ world, params, body }) => {
    const product = findProduct(world, Number(params.id));
    const { price, discount, minOrder } = product;
    // A field left out of the request keeps its present value, which serves as the default.
    const fields = {
      price: optional(number('价格', 1), price),
      discount: optional(number('优惠价', 1), discount),
      minOrder: optional(number('起订数量', 1), minOrder),
    };
    // `isOff` has no such default: `Boolean` makes a missing one false, so leaving it out puts the
    // product on sale again.
    Object.assign(product, read(body, { ...fields, isOff: Boolean }));
  }),
];
