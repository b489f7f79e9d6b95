import type { ProductRow } from '#/services/requests/shop/products';

/** How many pieces of a product are ordered at least. */
export const leastOf = ({ min_order }: Pick<ProductRow, 'min_order'>) => Number(min_order) || 1;
