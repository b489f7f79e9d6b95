import { readDecimal } from '#/utils/money';
import type { NutritionValues } from './requests/cookbooks';
import type { RecipeIngredient } from './requests/dishes';
import type { RecipeSection } from './sections';

/** What the dishes of a day hold together. */
export const calculateAllNutrition = (sections: readonly RecipeSection[]) =>
  sumOf(sections.flatMap(({ dishList }) => dishList).map(({ dishNutrition = {} }) => ({ values: dishNutrition })));

/** What a dish holds: of each ingredient as many grams as it says. */
export const calculateNutrition = (ingredients: readonly Pick<RecipeIngredient, 'amount' | 'diet'>[]) =>
  sumOf(ingredients.map(({ amount, diet = {} }) => ({ values: diet, grams: amount })));

/** `grams`: how much there is of something whose values are for 100 g. */
type Part = { values: NutritionValues; grams?: number | string };

/** Sums are rounded to two decimals; what nobody has measured adds nothing. */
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
