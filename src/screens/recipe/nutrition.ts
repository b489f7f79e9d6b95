import { readDecimal } from '#/utils/money';
import type { NutritionValues } from './requests/cookbooks';
import type { RecipeIngredient } from './requests/dishes';
import type { RecipeSection } from './sections';

/** The nutrition of all dishes of a day together. */
export const calculateAllNutrition = (sections: readonly RecipeSection[]) =>
  sumOf(sections.flatMap(({ dishList }) => dishList).map(({ dishNutrition = {} }) => ({ values: dishNutrition })));

/** The nutrition of a dish, from the grams of its ingredients. */
export const calculateNutrition = (ingredients: readonly Pick<RecipeIngredient, 'amount' | 'diet'>[]) =>
  sumOf(ingredients.map(({ amount, diet = {} }) => ({ values: diet, grams: amount })));

/** `values` are for 100 g; `grams` is how much there is. */
type Part = { values: NutritionValues; grams?: number | string };

/** Adds up nutrition values, rounded to two decimals. Missing values are skipped. */
function sumOf(parts: readonly Part[]) {
  const total: NutritionValues = {};
  for (const { values, grams = 100 } of parts) {
    for (const [code, measured] of Object.entries(values ?? {})) {
      const value = readDecimal(measured)
        ?.times(readDecimal(grams) ?? 0)
        .div(100);
      const before = readDecimal(total[code]);
      if (value) total[code] = (before ? value.plus(before).round(2) : value).toNumber();
    }
  }
  return total;
}
