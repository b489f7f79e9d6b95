import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import type { Navigation, ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Loading } from '#/components/page/Loading';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Empty } from '#/kit';
import { getOrderDetail, getPackageList, type SchoolPackageOrder } from '#/screens/tavrelBaby/requests/schoolPackage';
import { getOpenStatus } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import { type Offers, offersFor, openTypes } from './packages';
import { IN_REVIEW } from './packageWarning';
import { UpgradeSale } from './UpgradeSale';
import { useFreeAccess } from './useFreeAccess';
import { useOrdering } from './useOrdering';
import { YearsSale } from './YearsSale';

/** `openType`: one of `openTypes`. `orderId`: of the package that is renewed or upgraded. */
type Params = { openType: number; orderId: Id };

const titles = ['岚汐宝贝服务开通', '岚汐宝贝服务续签', '岚汐宝贝服务升级'];

/** Where the school buys its camera package. */
export function IndexScreen({ route }: ScreenProps<'TavrelStack', Params>) {
  const { openType = openTypes.open, orderId = '' } = route.params ?? {};
  useTitle(titles[openType]);
  const isNew = openType === openTypes.open;
  const status = useRequest(getOpenStatus, [{ serviceType: 1 }]);
  const packages = useRequest(getPackageList, [{ packageType: 1 }]);
  const current = useRequest(getOrderDetail, [{ orderId }], { when: !isNew && orderId !== '' });
  const isFree = useFreeAccess();
  const ordering = useOrdering(openType === openTypes.upgrade ? orderId : undefined, isFree ?? false);
  if (!isNew && orderId === '') return <ToOrders />;

  const sell = (own?: SchoolPackageOrder['package']) => (
    <Loaded request={packages}>
      {(all) => {
        const [first, ...others] = offersFor(openType, all, own);
        if (!first) return <Empty emptyText="当前套餐与套餐列表套餐不匹配,请联系客服!" />;
        if (isFree === undefined) return <Loading />;
        const offers: Offers = [first, ...others];
        if (openType === openTypes.upgrade)
          return <UpgradeSale orderId={orderId} offers={offers} ordering={ordering} />;
        return <YearsSale isRenewal={!isNew} offers={offers} packages={packages} ordering={ordering} />;
      }}
    </Loaded>
  );
  return (
    <Container>
      <Loaded request={status}>
        {({ examineStatus }) => {
          if (examineStatus === 1) return <InReview />;
          if (isNew) return sell();
          return (
            <Loaded request={current}>
              {({ order, package: own }) => {
                if (order?.payStatus !== 1) return <ToOrders />; // the school never had that package
                return order.orderStatus === 0 ? <InReview /> : sell(own);
              }}
            </Loaded>
          );
        }}
      </Loaded>
    </Container>
  );
}

/** Opens the list of orders, which shows the package that can be renewed or upgraded. */
function ToOrders() {
  const navigation = useNavigation<Navigation<'TavrelStack'>>();
  useEffect(() => navigation.replace('OrderListScreen', { index: 1 }), [navigation]);
  return null;
}

const InReview = () => <Empty emptyText={IN_REVIEW} />;
