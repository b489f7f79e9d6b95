import { listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl } from '#/services/serviceAddresses';
import type { RecipeDish } from './dishes';

/** What food holds, by the code of the nutrient. */
export type NutritionValues = Record<string, number | null>;

/** What the school serves on one day, "YYYY-MM-DD". */
export type DayCookbook = {
  cookDate: string;
  cookNutrition: NutritionValues;
  cookPictureList: string[];
  /** Those of all meals, one after another. */
  dishList: RecipeDish[];
};

/** A week is known by the month of its Monday, "YYYY-MM", and by that Monday's place among the month's. */
export type WeekAddress = { date: string; weekNo: number };

/** The days of a week. The school's book is the same for all its families. */
export const getCookbooksInfo = question(
  (params: WeekAddress) => ({
    url: eduUrl`/v1/safe/food/cookbooks/info`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  listOf<DayCookbook>,
);

/** Begins the book of a week, which has no meals yet. */
export const createCookbooksDay = (data: { weekStartDate: string; weekNo: number; dayCookbook: DayCookbook }) =>
  requestClient({ url: eduUrl`/v1/safe/food/cookbooks/day`, method: 'post', data });

/** Writes a day of a week that has one. */
export const updateCookbooksDay = (data: { dayCookbook: DayCookbook }) =>
  requestClient({ url: eduUrl`/v1/safe/food/cookbooks/day`, method: 'patch', data });

/** Fills a day with what was served on the day before, and returns it. */
export const copyLastDay = (data: WeekAddress & { weekDay: number }) =>
  requestClient<Pick<DayCookbook, 'dishList' | 'cookPictureList'>>({
    url: eduUrl`/v1/safe/food/cookbooks/copy/last_day`,
    method: 'post',
    data,
  });

/** Fills a week with the one before, whatever it holds. */
export const copyLastWeek = (data: WeekAddress & { lastWeekDate: string; lastWeekNo: number }) =>
  requestClient({ url: eduUrl`/v1/safe/food/cookbooks/copy/last_week`, method: 'post', data });

/** `isUse`: the school's recipes tell the grams of each ingredient. */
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
