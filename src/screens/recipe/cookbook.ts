import { getDateInfo } from '#/utils/weeks';
import { calculateAllNutrition } from './nutrition';
import type { DayCookbook, NutritionStandardItem, NutritionValues, WeekAddress } from './requests/cookbooks';
import { dishesOf, mergeSameMeal, type RecipeSection } from './sections';

/** A day as it is written: its meals, and the addresses of its pictures. */
export type WrittenDay = { recipeSectionList: RecipeSection[]; cookPictureList: string[] };

/** Under which the platform keeps the week of a day. */
export function weekOf(day: string): WeekAddress {
  const { date, weekNo } = getDateInfo(day);
  return { date, weekNo };
}

/** What the book says of a day; one that it doesn't know has nothing. */
export function dayIn(week: readonly DayCookbook[], day: string): DayCookbook {
  const found = week.find(({ cookDate }) => cookDate === day);
  return {
    cookDate: day,
    cookNutrition: {},
    cookPictureList: found?.cookPictureList ?? [],
    dishList: found?.dishList ?? [],
  };
}

/** A published day, to read or to change. */
export const writtenDay = ({ dishList, cookPictureList }: DayCookbook): WrittenDay => ({
  recipeSectionList: mergeSameMeal(dishList),
  cookPictureList,
});

/** Whether families find anything there. */
export const isFilled = ({ dishList, cookPictureList }: Partial<DayCookbook>) =>
  Boolean(dishList?.length || cookPictureList?.length);

/** A written day as it is published. `zeros` stand for what nobody has measured. */
export function cookbookOf(
  cookDate: string,
  { recipeSectionList, cookPictureList }: WrittenDay,
  zeros: NutritionValues,
): DayCookbook {
  const measured = (values: NutritionValues = {}) => (Object.keys(values ?? {}).length > 0 ? values : zeros);
  return {
    cookDate,
    cookNutrition: measured(calculateAllNutrition(recipeSectionList)),
    cookPictureList,
    dishList: dishesOf(recipeSectionList).map((dish) => ({ ...dish, dishNutrition: measured(dish.dishNutrition) })),
  };
}

/** Every nutrient that the platform counts, at 0. */
export const zerosOf = (standard: readonly NutritionStandardItem[] = []): NutritionValues =>
  Object.fromEntries(standard.map(({ nutritionCode }) => [nutritionCode, 0]));

/** What families read of a day: by this it is told whether a colleague has changed it. */
export const readableOf = ({ cookPictureList, dishList }: DayCookbook) => [
  cookPictureList,
  dishList.map(({ mealName, dishName, ingredientList }) => [
    mealName,
    dishName,
    (ingredientList ?? []).map(({ ingredientName, amount }) => [ingredientName, Number(amount ?? 0)]),
  ]),
];
