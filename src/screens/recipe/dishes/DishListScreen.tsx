import { useEffect } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { usePaging } from '#/components/requests/usePaging';
import { useTicked } from '#/screens/recipe/picking/useTicked';
import { getDishesList } from '#/screens/recipe/requests/dishes';
import { Analytics } from '#/services/analytics/Analytics';
import type { Id } from '#/services/serviceAddresses';
import { DishItem } from './DishItem';

/** The dishes of a type, to choose some. */
export function DishListScreen({ route }: ScreenProps<'RecipeStack', { id: Id }>) {
  const { id = '' } = route.params ?? {};
  const list = usePaging(getDishesList, ({ page, pageSize }) => [{ page, perPage: pageSize, dishType: id }], {
    pageSize: 20,
  });
  const { ticked, confirm } = useTicked('checkedDishListData');
  useEffect(() => Analytics.track('recipe_edit_selectdishes_details'), []);

  const finish = () => {
    Analytics.track('recipe_edit_dishes_confirm_click');
    void confirm();
  };
  return (
    <Container>
      <DishItem request={list} ticked={ticked} onConfirm={finish} />
    </Container>
  );
}
