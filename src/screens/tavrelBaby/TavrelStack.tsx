import { featureStack, headerTitleStyle } from '#/components/navigation/featureStack';
import { HeadLeft } from '#/components/navigation/HeadLeft';
import { prefetchRequest } from '#/components/requests/useRequest';
import { getParenJointPackageList, getParentOrderDetail } from '#/services/requests/videoService';
import { themeColors } from '#/theme';
import { isTeacher, isToviBaby } from '#/utils/build';
import { notByLink } from '#/utils/links';
import { ParentOrderDetailScreen } from './parentOrders/ParentOrderDetailScreen';
import { ParentOrderListScreen } from './parentOrders/ParentOrderListScreen';
import { ParentIndexScreen } from './parentPurchase/ParentIndexScreen';
import { ProxyOpenPayScreen } from './proxyOpen/ProxyOpenPayScreen';
import { ProxyOpenScreen } from './proxyOpen/ProxyOpenScreen';
import { OrderDetailScreen } from './schoolOrders/OrderDetailScreen';
import { OrderListScreen } from './schoolOrders/OrderListScreen';
import { IndexScreen } from './schoolPackage/IndexScreen';
import { SignContract } from './signContract/SignContract';

/** The paid video service: what parents buy, the school's own camera package, and the orders and contracts of both. */
export const TavrelStack = featureStack({
  first: 'ParentIndexScreen',
  title: '岚汐宝贝服务开通',
  screens: {
    IndexScreen: { parse: { openType: Number }, screen: () => IndexScreen },
    OrderListScreen: { title: '订单列表', parse: { index: Number }, screen: () => OrderListScreen },
    /** `index` is the tab to open. */
    ParentOrderListScreen: { title: '订单列表', parse: { index: Number }, screen: () => ParentOrderListScreen },
    /** A deep link can't pass `serviceType`: without it the page stays empty. */
    OrderDetailScreen: { title: '订单详情', parse: { serviceType: notByLink }, screen: () => OrderDetailScreen },
    /** `isTeacher` shows a parent's order as the school sees it. `unionOrderNo` is the number of a joint order. */
    VideoServiceOrderDetailScreen: {
      title: '订单详情',
      parse: { isTeacher: (text) => (['0', 'false'].includes(text) ? 0 : 1), unionOrderNo: notByLink },
      screen: () => ParentOrderDetailScreen,
      prefetch: ({ orderId = '' }) => prefetchRequest(getParentOrderDetail, [{ orderId }]),
      options: {
        headerTransparent: true,
        headerTitleStyle: headerTitleStyle(themeColors.textColor),
        headerLeft: () => <HeadLeft type={isTeacher || isToviBaby ? 'light' : 'dark'} />,
      },
    },
    ParentIndexScreen: {
      title: '开通视频服务',
      screen: () => ParentIndexScreen,
      prefetch: () => prefetchRequest(getParenJointPackageList, []),
    },
    /** Only the page that opens it knows who pays, and for what. */
    SignContract: { title: '合同签署', byLink: 'never', screen: () => SignContract },
    ProxyOpenScreen: { title: '开通视频服务', screen: () => ProxyOpenScreen },
    ProxyOpenPayScreen: { title: '视频服务支付', byLink: 'never', screen: () => ProxyOpenPayScreen },
  },
});
