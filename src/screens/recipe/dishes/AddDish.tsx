import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { useAction } from '#/components/requests/useAction';
import { Button, confirm, Text } from '#/kit';
import { useRecipeStore } from '#/screens/recipe/recipeStore';
import { addDishes } from '#/screens/recipe/requests/dishes';
import { useIsUse } from '#/screens/recipe/useIsUse';
import { Analytics } from '#/services/analytics/Analytics';
import { px } from '#/theme';

type Props = {
  dishName: string;
  /** Saves the ticks so far: the search closes when the new dish is added. */
  saveTicks: () => void;
};

/** Offers to add a dish that the search hasn't found. If recipes show grams, the user then chooses its ingredients. */
export function AddDish({ dishName, saveTicks }: Props) {
  const navigation = useNavigation<Navigation<'RecipeStack'>>();
  const recipe = useRecipeStore();
  const isUse = useIsUse();
  const question = { title: '提示', content: `是否添加${dishName}为菜肴？`, confirmText: '确认' };

  const adding = useAction(
    async () => {
      Analytics.track('recipe_edit_dishes_manualadd_confirm');
      const dish = { dishName, ingredientList: [], dishTypeId: -1 };
      const { id } = await addDishes(dish);
      return { ...dish, id, dishNutrition: {} };
    },
    {
      confirms: question,
      closes: true,
      creates: true,
      next: (dish) => {
        saveTicks();
        recipe.setState(({ checkedDishListData }) => ({ checkedDishListData: [...checkedDishListData, dish] }));
      },
    },
  );
  const chooseIngredients = async () => {
    if (!(await confirm(question))) return;
    Analytics.track('recipe_edit_dishes_manualadd_confirm');
    saveTicks();
    recipe.setState({ checkedIngredientListData: [] });
    navigation.navigate('IngredientsTypeListScreen', { dishName });
  };
  const add = () => {
    Analytics.track('recipe_edit_dishes_manualadd_click');
    void (isUse ? chooseIngredients() : adding.run());
  };

  return (
    <View style={styles.page}>
      <Text variant="p1" color="gray300">
        没有找到你可以手动添加
      </Text>
      <Button title="添加" style={{ width: px(160) }} onPress={add} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { alignItems: 'center', gap: px(16), paddingTop: px(120) } });
