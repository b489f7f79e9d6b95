import { listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl } from '#/services/serviceAddresses';
import type { RecipeDish } from './dishes';

/** Nutrition values by the code of the nutrient. */
export type NutritionValues = Record<string, number | null>;

/** What the school serves on one day, "YYYY-MM-DD". */
export type DayCookbook = {
  cookDate: string;
  cookNutrition: NutritionValues;
  cookPictureList: string[];
  /** The dishes of all meals, one after another. */
  dishList: RecipeDish[];
};

/** A week is identified by its Monday: `date` is the month, "YYYY-MM", and `weekNo` counts the Mondays of that month from 1. */
export type WeekAddress = { date: string; weekNo: number };

/** The days of a week. They are the same for all children of the school. */
export const getCookbooksInfo = question(
  (params: WeekAddress) => ({
    url: eduUrl`/v1/safe/food/cookbooks/info`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  listOf<DayCookbook>,
);

/** Publishes the first day of a week, for which the platform has no days yet. */
export const createCookbooksDay = (data: { weekStartDate: string; weekNo: number; dayCookbook: DayCookbook }) =>
  requestClient({ url: eduUrl`/v1/safe/food/cookbooks/day`, method: 'post', data });

/** Changes a day of a week that has published days already. */
export const updateCookbooksDay = (data: { dayCookbook: DayCookbook }) =>
  requestClient({ url: eduUrl`/v1/safe/food/cookbooks/day`, method: 'patch', data });

/** Copies the menu of the day before to a day, and returns it. */
export const copyLastDay = (data: WeekAddress & { weekDay: number }) =>
  requestClient<Pick<DayCookbook, 'dishList' | 'cookPictureList'>>({
    url: eduUrl`/v1/safe/food/cookbooks/copy/last_day`,
    method: 'post',
    data,
  });

/** Copies the menu of the week before, and overwrites what the week has. */
export const copyLastWeek = (data: WeekAddress & { lastWeekDate: string; lastWeekNo: number }) =>
  requestClient({ url: eduUrl`/v1/safe/food/cookbooks/copy/last_week`, method: 'post', data });

/** `isUse`: the school's recipes show the grams of each ingredient. */
export type RecipeSetting = { isUse: boolean };

export const getRecipeSet = question(
  () => ({ url: eduUrl`/v1/safe/food/cookbooks/setting`, method: 'get', isForAnyChild: true }),
  ({ isUse }: Partial<RecipeSetting>) => ({ isUse: Boolean(isUse) }),
);

export const setRecipe = (data: RecipeSetting) =>
  requestClient({ url: eduUrl`/v1/safe/food/cookbooks/setting`, method: 'patch', data });

export type NutritionStandardItem = { id: number; nutritionCode: string; nutritionName: string; unit: string };

/** The nutrients that are counted, in the order in which they are shown. */
export const getNutritionStandard = question(
  () => ({ url: eduUrl`/v1/safe/food/nutrition/standard`, method: 'get', isForAnyChild: true }),
  listOf<NutritionStandardItem>,
);
