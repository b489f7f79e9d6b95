import { featureStack } from '#/components/navigation/featureStack';
import { type Prefetch, prefetchRequest } from '#/components/requests/useRequest';
import { openingDay } from '#/services/useToday';
import { weekOf } from './cookbook';
import { DishListScreen } from './dishes/DishListScreen';
import { DishTypeListScreen } from './dishes/DishTypeListScreen';
import { IngredientsDetailScreen } from './dishes/IngredientsDetailScreen';
import { SearchDishScreen } from './dishes/SearchDishScreen';
import { IndexScreen } from './home/IndexScreen';
import { IngredientsListScreen } from './ingredients/IngredientsListScreen';
import { IngredientsTypeListScreen } from './ingredients/IngredientsTypeListScreen';
import { SearchIngredientsScreen } from './ingredients/SearchIngredientsScreen';
import { getCookbooksInfo, getRecipeSet } from './requests/cookbooks';
import { SetRecipeScreen } from './SetRecipeScreen';

/** Requests the week and the setting for grams while the screen is still loading: a day needs both to render. */
const prefetchDay =
  ({ date }: { date?: string }): Prefetch =>
  async (cache, sender) => {
    const requests = [prefetchRequest(getCookbooksInfo, [weekOf(openingDay(date))]), prefetchRequest(getRecipeSet, [])];
    await Promise.all(requests.map((request) => request(cache, sender)));
  };

/** The school's daily menu: published by the kitchen, read by families. */
export const RecipeStack = featureStack({
  first: 'IndexScreen',
  title: '校园食谱',
  screens: {
    IndexScreen: { screen: () => IndexScreen, prefetch: prefetchDay },
    SetRecipeScreen: { title: '食谱设置', screen: () => SetRecipeScreen, isPublic: true },

    // The other screens choose something for the day that is edited on the first one.
    DishTypeListScreen: { title: '选择菜肴', screen: () => DishTypeListScreen, byLink: 'never' },
    DishListScreen: { title: '选择菜肴', screen: () => DishListScreen, byLink: 'never' },
    SearchDishScreen: { screen: () => SearchDishScreen, byLink: 'never', options: { headerShown: false } },
    IngredientsDetailScreen: { title: '菜肴食材详情', screen: () => IngredientsDetailScreen, byLink: 'never' },
    IngredientsTypeListScreen: { title: '选择食材', screen: () => IngredientsTypeListScreen, byLink: 'never' },
    IngredientsListScreen: { title: '选择食材', screen: () => IngredientsListScreen, byLink: 'never' },
    SearchIngredientsScreen: {
      screen: () => SearchIngredientsScreen,
      byLink: 'never',
      options: { headerShown: false },
    },
  },
});
