import { featureStack } from '#/components/navigation/featureStack';
import { notBuilt } from '#/components/navigation/notBuilt';
import type { Id } from '#/services/serviceAddresses';

/** The device shop, where schools buy. */
export const HardwareStack = featureStack({
  title: '硬件采购',
  screens: {
    IndexScreen: { screen: notBuilt },
    SearchScreen: { title: '搜索商品', screen: notBuilt },
    ShoppingCartScreen: { title: '购物车', screen: notBuilt },
    OrderSubmitScreen: { title: '确认订单', byLink: 'never', screen: notBuilt<{ productData: object[] }> },
    CategoriesScreen: { title: '商品分类', screen: notBuilt },
    ProductDetailScreen: { title: '商品详情', screen: notBuilt<{ product_id: Id }> },
  },
});
