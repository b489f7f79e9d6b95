import type { ProductRow } from '#/services/requests/shop';

/** Whether a product can be ordered: the shop still lists products that it no longer sells. */
export const isOnSale = ({ status }: Pick<ProductRow, 'status'>) => Number(status) === 1;
