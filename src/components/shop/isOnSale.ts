import type { ProductRow } from '#/services/requests/shop';

/** Whether a product can be ordered: the shop still shows those that it has taken off the shelf. */
export const isOnSale = ({ status }: Pick<ProductRow, 'status'>) => Number(status) === 1;
