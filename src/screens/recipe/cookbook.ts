import { getDateInfo } from '#/utils/weeks';
import { calculateAllNutrition } from './nutrition';
import type { DayCookbook, NutritionStandardItem, NutritionValues, WeekAddress } from './requests/cookbooks';
import { dishesOf, mergeSameMeal, type RecipeSection } from './sections';

/** A day in the form that is edited: its meals, and the URLs of its pictures. */
export type EditedDay = { recipeSectionList: RecipeSection[]; cookPictureList: string[] };

/** Returns how the platform identifies the week of a day. */
export function weekOf(day: string): WeekAddress {
  const { date, weekNo } = getDateInfo(day);
  return { date, weekNo };
}

/** Finds a day in its week. If the week doesn't have it, returns an empty day. */
export function dayIn(week: readonly DayCookbook[], day: string): DayCookbook {
  const found = week.find(({ cookDate }) => cookDate === day);
  return {
    cookDate: day,
    cookNutrition: {},
    cookPictureList: found?.cookPictureList ?? [],
    dishList: found?.dishList ?? [],
  };
}

/** Converts a published day to the form that is shown and edited. */
export const editedDay = ({ dishList, cookPictureList }: DayCookbook): EditedDay => ({
  recipeSectionList: mergeSameMeal(dishList),
  cookPictureList,
});

/** Whether a day has dishes or pictures. */
export const isFilled = ({ dishList, cookPictureList }: Partial<DayCookbook>) =>
  Boolean(dishList?.length || cookPictureList?.length);

/** Converts an edited day to the form that is published. `zeros` replace missing nutrition values. */
export function cookbookOf(
  cookDate: string,
  { recipeSectionList, cookPictureList }: EditedDay,
  zeros: NutritionValues,
): DayCookbook {
  const orZeros = (values: NutritionValues = {}) => (Object.keys(values ?? {}).length > 0 ? values : zeros);
  return {
    cookDate,
    cookNutrition: orZeros(calculateAllNutrition(recipeSectionList)),
    cookPictureList,
    dishList: dishesOf(recipeSectionList).map((dish) => ({ ...dish, dishNutrition: orZeros(dish.dishNutrition) })),
  };
}

/** Every nutrient that the platform counts, at 0. */
export const zerosOf = (standard: readonly NutritionStandardItem[] = []): NutritionValues =>
  Object.fromEntries(standard.map(({ nutritionCode }) => [nutritionCode, 0]));

/** What families see of a day. Comparing it shows whether a colleague has changed the day. */
export const visiblePartOf = ({ cookPictureList, dishList }: DayCookbook) => [
  cookPictureList,
  dishList.map(({ mealName, dishName, ingredientList }) => [
    mealName,
    dishName,
    (ingredientList ?? []).map(({ ingredientName, amount }) => [ingredientName, Number(amount ?? 0)]),
  ]),
];
