/*
 * Registers the recipe tile, the routes and the way to each recipe screen. A screen with `from`
 * builds on the steps of the one it names, so renaming a button or a dish can break the screens
 * after it.
 */
import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { cookbookRoutes } from './cookbooks.ts';
import { dishRoutes } from './dishes.ts';

/** Turns on weighed recipes in the settings: only then do dishes have ingredients. */
const turnOnWeighing = ['食谱设置', '使用带量食谱', '返回'];

/**
 * The typed names depend on the catalogue: 番茄炒蛋 must be in it, while 彩虹饭 must not, so that the
 * search offers to add it.
 */
export const recipe: Feature = {
  home: [{ title: '校园食谱', icon: 'green-salad', link: stackLink('RecipeStack') }],
  walk: {
    RecipeStack: {
      IndexScreen: { as: 'cook' },
      DishTypeListScreen: { from: 'IndexScreen', steps: ['编辑', '增加菜肴'] },
      DishListScreen: { from: 'DishTypeListScreen', steps: ['荤菜'] },
      SearchDishScreen: { from: 'DishTypeListScreen', steps: ['搜索', { type: '番茄炒蛋' }] },
      IngredientsDetailScreen: {
        as: 'principal',
        from: 'IndexScreen',
        steps: [...turnOnWeighing, '编辑', '香菇鸡丝粥的食材'],
      },
      IngredientsTypeListScreen: {
        as: 'principal',
        from: 'IndexScreen',
        steps: [...turnOnWeighing, '编辑', '增加菜肴', '搜索', { type: '彩虹饭' }, '添加', '确认'],
      },
      IngredientsListScreen: { from: 'IngredientsTypeListScreen', steps: ['谷薯类'] },
      SearchIngredientsScreen: { from: 'IngredientsTypeListScreen', steps: ['搜索', { type: '玉' }] },
    },
  },
  api: [cookbookRoutes, dishRoutes],
};
