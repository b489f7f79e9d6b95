import { TabBarCustom } from '#/components/controls/TabBarCustom/plain';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Empty, TabView } from '#/kit';
import { bookSelect } from '#/screens/book/requests/books';
import { ImportBookList } from './ImportBookList';

/** Fills the library with ready-made packages of books. */
export function ImportBook() {
  const packages = useRequest(bookSelect, [1]);
  const routes = packages.data?.length
    ? packages.data.map(({ id, name }) => ({ key: `keys${id}`, title: name, packageId: id }))
    : defaultTabs;
  return (
    <Container>
      <TabView
        routes={routes}
        renderTabBar={(bar) => <TabBarCustom {...bar} />}
        renderScene={({ packageId }) => (
          <Loaded request={packages}>
            {({ length }) =>
              length > 0 ? <ImportBookList packageId={packageId} /> : <Empty emptyText="暂时没有相关数据" />
            }
          </Loaded>
        )}
      />
    </Container>
  );
}

/** The tabs until the packages have loaded, or if there are none. */
const defaultTabs = [120, 210, 300].map((size, index) => ({
  key: `keys${index + 1}`,
  title: `${size}本套餐`,
  packageId: index + 1,
}));
