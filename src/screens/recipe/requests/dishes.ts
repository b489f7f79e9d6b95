import { listOf, question, rawBody } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import type { NutritionValues } from './cookbooks';

/** An ingredient of a dish, with its amount. */
export type RecipeIngredient = {
  ingredientId: Id;
  id?: Id;
  ingredientName: string;
  /** In grams; a string if it was typed for a new dish. */
  amount?: number | string;
  /** The nutrition values of 100 g. */
  diet?: NutritionValues;
};

export type RecipeDish = {
  id: Id;
  dishName: string;
  /** -1: added by the school itself. */
  dishTypeId?: Id;
  ingredientList?: RecipeIngredient[];
  dishNutrition?: NutritionValues;
  /** The meal that it is served at, and that meal's place in the day. */
  mealName?: string;
  mealSort?: number;
};

type Page = { page: number; perPage: number };

export const getDishesTypesList = question(
  () => ({ url: eduUrl`/v1/safe/food/dishes/types`, method: 'get' }),
  listOf<{ id: Id; typeName: string }>,
);

/** Finds dishes by their type, or by a part of their name. */
export const getDishesList = question(
  (params: Page & ({ dishType: Id } | { dishName: string })) => ({
    url: eduUrl`/v1/safe/food/dishes`,
    method: 'get',
    params,
  }),
  listOf<RecipeDish>,
);

/** The one dish of that name, if there is one. */
export const getDishesSearch = question(
  (data: { name: string }) => ({ url: eduUrl`/v1/safe/food/dishes/search`, method: 'post', data }),
  (dish: Partial<RecipeDish>) => (dish.dishName ? [dish as RecipeDish] : []),
);

export type NewDish = Required<Pick<RecipeDish, 'dishName' | 'ingredientList' | 'dishTypeId'>>;

export const addDishes = (data: NewDish) =>
  requestClient<{ id: Id }>({ url: eduUrl`/v1/safe/food/dishes`, method: 'post', data });

export const updateDishes = (data: RecipeDish) =>
  requestClient({ url: eduUrl`/v1/safe/food/dishes/${data.id}`, method: 'patch', data });

/** `diet`: the nutrition values of 100 g. */
export type FoodItem = { id: Id; name: string; diet?: NutritionValues };

export const getFoodTypesList = question(
  () => ({ url: eduUrl`/v1/safe/food/ingredients/type`, method: 'get' }),
  listOf<{ id: Id; name: string }>,
);

/** Finds ingredients by their type, or by a part of their name. */
export const getFoodList = question(
  (params: Page & ({ ingredientType: Id } | { ingredientName: string })) => ({
    url: eduUrl`/v1/safe/food/ingredients`,
    method: 'get',
    params,
  }),
  listOf<FoodItem>,
);

export const getFoodSearch = question(
  (data: object) => ({ url: eduUrl`/v1/safe/food/ingredients/search`, method: 'post', data }),
  rawBody,
);
