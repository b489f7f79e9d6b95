import { StyleSheet } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { useRequest } from '#/components/requests/useRequest';
import { SearchBar, TabView } from '#/kit';
import { getProductCategory } from '#/screens/hardware/requests/products';
import { px } from '#/theme';
import { CategoryTabs } from './CategoryTabs';
import { ProductList } from './ProductList';
import { ShoppingCart } from './ShoppingCart';

const all = { key: 'key0', title: '全部', id: 0 };

/** The shop: all that is sold, by category. */
export function IndexScreen({ navigation }: ScreenProps<'HardwareStack'>) {
  const { data: categories = [], hasFailed, reload } = useRequest(getProductCategory, [{}]);
  const answers = useAnswerCache();
  const tabs = categories.map(({ category_id, name }) => ({ key: `key${category_id}`, title: name, id: category_id }));
  return (
    <Container>
      <SearchBar
        editable={false}
        placeholder="搜索商品"
        onPress={() => navigation.navigate('SearchScreen')}
        style={styles.search}
      />
      <TabView
        routes={[all, ...tabs]}
        renderScene={({ id }) => <ProductList category_id={id} />}
        renderTabBar={(bar) => (
          <CategoryTabs
            {...bar}
            onOpenAll={() => navigation.navigate('CategoriesScreen')}
            onRetry={categories.length === 0 && hasFailed ? () => answers.retry(reload) : undefined}
          />
        )}
      />
      <ShoppingCart />
    </Container>
  );
}

const styles = StyleSheet.create({ search: { marginVertical: px(8), marginHorizontal: px(16) } });
