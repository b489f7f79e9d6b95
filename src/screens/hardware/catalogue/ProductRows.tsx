import type { ComponentProps } from 'react';
import { type ListRequest, PagedList } from '#/components/requests/PagedList';
import { ProductItem } from '#/components/shop/ProductItem';
import type { ProductRow } from '#/services/requests/shop';
import { px } from '#/theme';

type Props = Pick<ComponentProps<typeof PagedList<ProductRow>>, '_ListHeaderComponent'> & {
  request: ListRequest<readonly ProductRow[]>;
};

export const ProductRows = (list: Props) => (
  <PagedList
    {...list}
    emptyDataText="暂时没有相关数据"
    keyExtractor={({ product_id }) => String(product_id)}
    renderItem={renderProduct}
    contentContainerStyle={{ flexGrow: 1, paddingBottom: px(90) }} // room for the floating cart button
  />
);

const renderProduct = ({ item }: { item: ProductRow }) => <ProductItem item={item} />;
