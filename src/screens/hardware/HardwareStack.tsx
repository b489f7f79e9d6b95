import { featureStack } from '#/components/navigation/featureStack';
import { ShoppingCartScreen } from './cart/ShoppingCartScreen';
import { CategoriesScreen } from './catalogue/CategoriesScreen';
import { IndexScreen } from './catalogue/IndexScreen';
import { SearchScreen } from './catalogue/SearchScreen';
import { OrderSubmitScreen } from './order/OrderSubmitScreen';
import { ProductDetailScreen } from './product/ProductDetailScreen';

/** The device shop, where schools buy. */
export const HardwareStack = featureStack({
  title: '硬件采购',
  screens: {
    IndexScreen: { screen: () => IndexScreen, isPublic: true },
    SearchScreen: { title: '搜索商品', screen: () => SearchScreen },
    ShoppingCartScreen: { title: '购物车', screen: () => ShoppingCartScreen },
    OrderSubmitScreen: { title: '确认订单', byLink: 'never', screen: () => OrderSubmitScreen },
    CategoriesScreen: { title: '商品分类', screen: () => CategoriesScreen, isPublic: true },
    ProductDetailScreen: { title: '商品详情', screen: () => ProductDetailScreen, isPublic: true },
  },
});
