import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { cookbookRoutes } from './cookbooks.ts';
import { dishRoutes } from './dishes.ts';

export const recipe: Feature = {
  home: [{ title: '校园食谱', icon: 'green-salad', link: stackLink('RecipeStack') }],
  walk: {
    RecipeStack: {
      IndexScreen: { as: 'cook' },
      DishListScreen: { from: 'IndexScreen' },
      DishTypeListScreen: { from: 'IndexScreen' },
      IngredientsDetailScreen: { from: 'IndexScreen' },
      IngredientsListScreen: { from: 'IndexScreen' },
      IngredientsTypeListScreen: { from: 'IndexScreen' },
      SearchDishScreen: { from: 'IndexScreen' },
      SearchIngredientsScreen: { from: 'IndexScreen' },
    },
  },
  api: [cookbookRoutes, dishRoutes],
};
