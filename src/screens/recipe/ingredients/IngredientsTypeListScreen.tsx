import { useEffect } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { useAction } from '#/components/requests/useAction';
import { mapped, useRequest } from '#/components/requests/useRequest';
import { calculateNutrition } from '#/screens/recipe/nutrition';
import { TypeList } from '#/screens/recipe/picking/TypeList';
import { recipeStore, useRecipeStore } from '#/screens/recipe/recipeStore';
import { addDishes, getFoodTypesList } from '#/screens/recipe/requests/dishes';
import { Analytics } from '#/services/analytics/Analytics';

/** Creates a new dish from ingredients, and adds it to the chosen dishes. */
export function IngredientsTypeListScreen({ route, navigation }: ScreenProps<'RecipeStack', { dishName: string }>) {
  const { dishName = '' } = route.params ?? {};
  const recipe = useRecipeStore();
  const chosen = recipeStore((state) => state.checkedIngredientListData);
  const types = useRequest(getFoodTypesList, []);
  useUnsavedChanges(chosen.length > 0, '菜肴尚未添加');
  useEffect(() => Analytics.track('recipe_edit_selectingredients_view'), []);

  const adding = useAction(
    async () => {
      const dish = { dishName, ingredientList: [...chosen], dishTypeId: -1 };
      const { id } = await addDishes(dish);
      return { ...dish, id, dishNutrition: calculateNutrition(chosen) };
    },
    {
      creates: true,
      next: (dish) =>
        recipe.setState(({ checkedDishListData }) => ({ checkedDishListData: [...checkedDishListData, dish] })),
      closes: () => navigation.pop(2), // closes the search for dishes too
    },
  );
  const search = () => {
    Analytics.track('recipe_edit_ingredients_search_click');
    navigation.navigate('SearchIngredientsScreen');
  };
  return (
    <TypeList
      chosen={{
        names: chosen.map(({ ingredientName }) => ingredientName),
        onRemove: (index) =>
          recipe.setState({ checkedIngredientListData: chosen.filter((_, other) => other !== index) }),
      }}
      types={mapped(types, (all) => all.map(({ id, name }) => ({ id, title: name })))}
      onSearch={search}
      onOpen={(id) => navigation.navigate('IngredientsListScreen', { id })}
      isBusy={adding.isBusy}
      onConfirm={adding.run}
    />
  );
}
