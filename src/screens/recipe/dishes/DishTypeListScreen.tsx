import type { ScreenProps } from '#/components/navigation/routes';
import { useFocusTime } from '#/components/navigation/usePageTime';
import { useReturnResult } from '#/components/navigation/useReturnResult';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { mapped, useRequest } from '#/components/requests/useRequest';
import { TypeList } from '#/screens/recipe/picking/TypeList';
import { recipeStore, useRecipeStore } from '#/screens/recipe/recipeStore';
import { getDishesTypesList } from '#/screens/recipe/requests/dishes';
import { changeSection } from '#/screens/recipe/sections';
import { Analytics } from '#/services/analytics/Analytics';

/** Chooses the dishes of a meal; `id` is the meal's. They are added to the meal when the user confirms. */
export function DishTypeListScreen({ route, navigation }: ScreenProps<'RecipeStack', { id: number }>) {
  const { id } = route.params ?? {};
  const recipe = useRecipeStore();
  const chosen = recipeStore((state) => state.checkedDishListData);
  const mealDishes = recipeStore(
    (state) => state.recipeSectionList.find(({ sectionId }) => sectionId === id)?.dishList,
  );
  const types = useRequest(getDishesTypesList, []);
  const isChanged = mealDishes !== undefined && chosen !== mealDishes;
  useUnsavedChanges(isChanged, '菜肴尚未确认');
  useFocusTime('recipe_edit_selectdishes_view');

  const adding = useReturnResult(() => {
    if (id === undefined || !isChanged) return;
    recipe.getState().edit(({ recipeSectionList }) => ({
      recipeSectionList: changeSection(recipeSectionList, id, () => ({ dishList: [...chosen] })),
    }));
  });
  const search = () => {
    Analytics.track('recipe_edit_dishes_search_click');
    navigation.navigate('SearchDishScreen');
  };
  return (
    <TypeList
      chosen={{
        names: chosen.map(({ dishName }) => dishName),
        onRemove: (index) => recipe.setState({ checkedDishListData: chosen.filter((_, other) => other !== index) }),
      }}
      types={mapped(types, (all) => all.map(({ id, typeName }) => ({ id, title: typeName })))}
      onSearch={search}
      onOpen={(typeId) => navigation.navigate('DishListScreen', { id: typeId })}
      onConfirm={adding.run}
    />
  );
}
