import type { RecipeDish } from './requests/dishes';

/**
 * A meal of a day. `mealSort` is its position, which is stored with its dishes; `sectionId` identifies it while the day is
 * edited.
 */
export type RecipeSection = { sectionId: number; mealSort: number; mealName: string; dishList: RecipeDish[] };

/** The meals of a day that has none yet. */
export const defaultSectionValue: RecipeSection[] = ['早餐', '早点', '午餐', '午点', '晚餐'].map((mealName, index) => ({
  sectionId: index + 1,
  mealSort: index + 1,
  mealName,
  dishList: [],
}));

/** Groups a day's dishes by meal. The `planned` meals come first, even without dishes. */
export function mergeSameMeal(dishes: readonly RecipeDish[], planned: readonly RecipeSection[] = []): RecipeSection[] {
  const meals = [...planned, ...dishes];
  return [...new Set(meals.map(mealOf))].map((mealName, index) => ({
    sectionId: index + 1,
    mealSort: meals.find((meal) => mealOf(meal) === mealName)?.mealSort ?? index + 1,
    mealName,
    dishList: dishes.filter((dish) => mealOf(dish) === mealName),
  }));
}

const mealOf = ({ mealName }: Pick<RecipeDish, 'mealName'>) => mealName ?? '';

/** The dishes of a day in the form that is published: each has the name and the position of its meal. */
export const dishesOf = (sections: readonly RecipeSection[]): RecipeDish[] =>
  sections.flatMap(({ mealName, mealSort, dishList }) => dishList.map((dish) => ({ ...dish, mealName, mealSort })));

/** Adds a meal after all others. */
export function addSection(sections: readonly RecipeSection[]): RecipeSection[] {
  const sectionId = Math.max(0, ...sections.map((one) => one.sectionId)) + 1;
  const mealSort = Math.max(0, ...sections.map((one) => one.mealSort)) + 1;
  return [...sections, { sectionId, mealSort, mealName: `新餐段${sectionId}`, dishList: [] }];
}

export const changeSection = (
  sections: readonly RecipeSection[],
  id: number,
  edit: (section: RecipeSection) => Partial<RecipeSection>,
) => sections.map((section) => (section.sectionId === id ? { ...section, ...edit(section) } : section));

const colours = ['#F7984C', '#67DBF0', '#A1EC5E', '#F87682', '#E884F7'] as const;

/** The colour of a meal or a chosen item, by its position: the colours repeat. */
export const colourOf = (index: number) => colours[index % colours.length] ?? colours[0];
