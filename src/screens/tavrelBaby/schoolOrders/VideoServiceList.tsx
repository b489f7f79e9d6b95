import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useSearchText } from '#/components/controls/useSearchText';
import type { Navigation } from '#/components/navigation/routes';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { aroundCards, OrderCard } from '#/screens/tavrelBaby/OrderCard';
import { numberOf } from '#/screens/tavrelBaby/parentOrders/parentOrder';
import { getTeacherOrderList, type TeacherOrderRow } from '#/screens/tavrelBaby/requests/parentOrders';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { BY_ORDER, OrderSearch } from './OrderSearch';

/** What parents have bought from the school. */
export function VideoServiceList() {
  const [mode, setMode] = useState(BY_ORDER);
  const search = useSearchText();
  const { keyword } = search;
  const searchParams = mode === BY_ORDER ? { orderNo: keyword, keyword: '' } : { orderNo: '', keyword };
  const list = usePaging(getTeacherOrderList, ({ page, pageSize }) => [{ page, perPage: pageSize, ...searchParams }]);
  return (
    <>
      <OrderSearch mode={mode} onMode={setMode} search={search} />
      <PagedList
        request={list}
        keyExtractor={({ orderId }) => String(orderId)}
        renderItem={renderOrder}
        emptyDataText="暂无订单哦～"
        contentContainerStyle={aroundCards}
      />
    </>
  );
}

const renderOrder = ({ item }: { item: TeacherOrderRow }) => <Order order={item} />;

function Order({ order }: { order: TeacherOrderRow }) {
  const { orderId, typeName, className, studentName, payAmount } = order;
  const navigation = useNavigation<Navigation<'TavrelStack'>>();
  return (
    <OrderCard
      orderNo={numberOf(order)}
      title={typeName}
      person={[className, studentName].join('')}
      amount={convertPriceFromCentToYuan(payAmount)}
      onPress={() => navigation.push('VideoServiceOrderDetailScreen', { orderId, isTeacher: 1 })}
    />
  );
}
