import type { ReactElement } from 'react';
import { usePaging } from '#/components/requests/usePaging';
import { getProduct } from '#/screens/hardware/requests/products';
import type { Id } from '#/services/serviceAddresses';
import { ProductRows } from './ProductRows';

/** The products of a category; 0 stands for all of them. */
export function ProductList({ category_id, header }: { category_id: Id; header?: ReactElement }) {
  const products = usePaging(getProduct, ({ page, pageSize }) => [{ category_id, page, per_page: pageSize }]);
  return <ProductRows request={products} _ListHeaderComponent={header} />;
}
