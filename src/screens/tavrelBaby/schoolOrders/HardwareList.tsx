import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '#/components/navigation/routes';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { getOrderList, type HardwareOrderRow } from '#/screens/hardware/requests/orders';
import { aroundCards, OrderCard } from '#/screens/tavrelBaby/OrderCard';
import { orderStatusFilter } from '#/utils/codeTables';

/** What the school has ordered in the device shop. */
export function HardwareList() {
  const list = usePaging(getOrderList, ({ page, pageSize }) => [{ page, per_page: pageSize }], { pageSize: 20 });
  return (
    <PagedList
      request={list}
      keyExtractor={({ order_id }) => String(order_id)}
      renderItem={renderRow}
      emptyDataText="暂时没有相关数据"
      initialNumToRender={20}
      contentContainerStyle={aroundCards}
    />
  );
}

const renderRow = ({ item }: { item: HardwareOrderRow }) => <Row order={item} />;

function Row({ order: { order_id, order_status, order_amount, order_products } }: { order: HardwareOrderRow }) {
  const navigation = useNavigation<Navigation<'TavrelStack'>>();
  return (
    <OrderCard
      title={(order_products ?? []).map(({ name }) => name).join(',')}
      numberOfLines={1}
      status={orderStatusFilter(order_status) ?? '已作废'}
      amount={order_amount}
      onPress={() => navigation.navigate('OrderDetailScreen', { orderId: order_id, serviceType: 3 })}
    />
  );
}
