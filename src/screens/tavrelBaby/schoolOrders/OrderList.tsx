import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { PagedList } from '#/components/requests/PagedList';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { usePaging } from '#/components/requests/usePaging';
import { useRequest } from '#/components/requests/useRequest';
import { Button, toast } from '#/kit';
import { aroundCards, OrderCard } from '#/screens/tavrelBaby/OrderCard';
import {
  getOrderList,
  getPackageList,
  type SchoolOrderRow,
  type SchoolPackageOrder,
} from '#/screens/tavrelBaby/requests/schoolPackage';
import { openTypes } from '#/screens/tavrelBaby/schoolPackage/packages';
import { getOpenStatus } from '#/services/requests/videoService';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { useCurrentOrder } from './useCurrentOrder';

/** The school's own camera packages, with the buttons to renew or upgrade. */
export function OrderList() {
  const list = usePaging(getOrderList, ({ page, pageSize }) => [{ page, perPage: pageSize, serviceType: 1 }], {
    pageSize: 20,
  });
  const current = useCurrentOrder(list.data);
  const status = useRequest(getOpenStatus, [{ serviceType: 1 }]).data;
  const answers = useAnswerCache();
  // A pull also reloads `status`: the buttons come back when a review is over.
  const reload = () => list.reload().then(answers.reloadAll);
  return (
    <>
      <PagedList
        request={{ ...list, reload }}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderRow}
        emptyDataText="暂时没有相关数据"
        initialNumToRender={20}
        contentContainerStyle={aroundCards}
      />
      {current && status && status.examineStatus !== 1 && <NextPackage current={current} />}
    </>
  );
}

const renderRow = ({ item }: { item: SchoolOrderRow }) => <Row order={item} />;

function Row({ order: { orderId, orderCategoryName, amount } }: { order: SchoolOrderRow }) {
  const navigation = useNavigation<Navigation<'TavrelStack'>>();
  return (
    <OrderCard
      title={orderCategoryName}
      amount={convertPriceFromCentToYuan(amount)}
      onPress={() => navigation.navigate('OrderDetailScreen', { orderId, serviceType: 1 })}
    />
  );
}

/** The buttons to upgrade or renew the school's current package. */
function NextPackage({ current: { order, orderExtra } }: { current: SchoolPackageOrder }) {
  const navigation = useNavigation<Navigation<'TavrelStack'>>();
  const packages = useRequest(getPackageList, [{ packageType: 1 }]).data;
  const cameras = orderExtra?.activePassageNum ?? 0;
  const isHighest = packages?.every(({ display, passageNum }) => display !== 1 || passageNum <= cameras);
  const open = (openType: number) => navigation.navigate('IndexScreen', { openType, orderId: order?.orderId });
  return (
    <BottomBar>
      <Button
        type="secondary"
        title="升级"
        onPress={() => (isHighest ? toast.middle('当前套餐已是最高等级,无需升级！') : open(openTypes.upgrade))}
      />
      <Button title="续签" onPress={() => open(openTypes.renewal)} />
    </BottomBar>
  );
}
