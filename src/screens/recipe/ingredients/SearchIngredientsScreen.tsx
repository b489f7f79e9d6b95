import { useEffect } from 'react';
import { useSearchText } from '#/components/controls/useSearchText';
import { Container } from '#/components/page/Container';
import { SearchHeader } from '#/components/page/SearchHeader';
import { useRequest } from '#/components/requests/useRequest';
import { Empty } from '#/kit';
import { getFoodList } from '#/screens/recipe/requests/dishes';
import { Analytics } from '#/services/analytics/Analytics';
import { IngredientItem } from './IngredientItem';
import { useIngredients } from './useIngredients';

/** Finds ingredients whose names contain the typed text. */
export function SearchIngredientsScreen() {
  const search = useSearchText();
  const { keyword } = search;
  const found = useRequest(getFoodList, [{ page: 1, perPage: 100, ingredientName: keyword }], { when: keyword !== '' });
  const { confirm, ...choice } = useIngredients();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each search is counted
  useEffect(() => Analytics.track('recipe_edit_ingredients_search_click'), [keyword]);

  const finish = () => {
    Analytics.track('recipe_edit_ingredients_searchresult_confirm');
    void confirm();
  };
  return (
    <Container hasHeader={false}>
      <SearchHeader
        autoFocus
        placeholder="请输入您要搜索的食材"
        value={search.text}
        onChangeText={search.type}
        onSearch={search.submit}
      />
      {keyword === '' ? (
        <Empty emptyText="暂时没有相关数据" />
      ) : (
        <IngredientItem request={found} {...choice} onConfirm={finish} />
      )}
    </Container>
  );
}
