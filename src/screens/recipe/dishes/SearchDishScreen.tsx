import { useEffect, useState } from 'react';
import { useSearchText } from '#/components/controls/useSearchText';
import { Container } from '#/components/page/Container';
import { SearchHeader } from '#/components/page/SearchHeader';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Empty } from '#/kit';
import { useTicked } from '#/screens/recipe/picking/useTicked';
import { getDishesList, getDishesSearch } from '#/screens/recipe/requests/dishes';
import { Analytics } from '#/services/analytics/Analytics';
import { AddDish } from './AddDish';
import { DishItem } from './DishItem';

/**
 * Finds dishes whose names contain the typed text; the search button finds only the dish with exactly that name. A dish that
 * isn't found can be added.
 */
export function SearchDishScreen() {
  const search = useSearchText();
  const { keyword } = search;
  const [exactName, setExactName] = useState('');
  if (exactName !== '' && exactName !== keyword) setExactName(''); // after more typing, the search is no longer exact
  const isExact = exactName !== '';
  const { ticked, save, confirm } = useTicked('checkedDishListData');
  // biome-ignore lint/correctness/useExhaustiveDependencies: each search is counted
  useEffect(() => Analytics.track('recipe_edit_dishes_searchresult_view'), [keyword]);

  const similar = useRequest(getDishesList, [{ page: 1, perPage: 100, dishName: keyword }], {
    when: keyword !== '' && !isExact,
  });
  const exact = useRequest(getDishesSearch, [{ name: exactName }], { when: isExact });
  const found = isExact ? exact : similar;

  const finish = () => {
    Analytics.track('recipe_edit_dishes_searchresult_confirm');
    void confirm();
  };
  return (
    <Container hasHeader={false}>
      <SearchHeader
        autoFocus
        searchButton
        placeholder="请输入您要搜索的菜肴"
        value={search.text}
        onChangeText={search.type}
        onSearch={(name) => {
          search.submit(name);
          setExactName(name);
        }}
      />
      {keyword === '' ? (
        <Empty emptyText="暂时没有相关数据" />
      ) : (
        <Loaded request={found}>
          {(dishes) =>
            dishes.length > 0 ? (
              <DishItem request={found} ticked={ticked} onConfirm={finish} />
            ) : (
              <AddDish dishName={keyword} saveTicks={save} />
            )
          }
        </Loaded>
      )}
    </Container>
  );
}
