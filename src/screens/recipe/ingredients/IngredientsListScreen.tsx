import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { usePaging } from '#/components/requests/usePaging';
import { getFoodList } from '#/screens/recipe/requests/dishes';
import type { Id } from '#/services/serviceAddresses';
import { IngredientItem } from './IngredientItem';
import { useIngredients } from './useIngredients';

/** The ingredients of a type, to choose some. */
export function IngredientsListScreen({ route }: ScreenProps<'RecipeStack', { id: Id }>) {
  const { id = '' } = route.params ?? {};
  const list = usePaging(getFoodList, ({ page, pageSize }) => [{ page, perPage: pageSize, ingredientType: id }], {
    pageSize: 20,
  });
  const { confirm, ...choice } = useIngredients();
  return (
    <Container>
      <IngredientItem request={list} {...choice} onConfirm={confirm} />
    </Container>
  );
}
