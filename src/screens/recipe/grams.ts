import { calculateNutrition } from './nutrition';
import type { RecipeDish } from './requests/dishes';

const MAX_LENGTH = 6;

/** Returns an error message for invalid grams. They may have 2 `decimals` in a list of ingredients, and 4 in a dish. */
export function gramProblem(text: string, decimals: 2 | 4) {
  if (!new RegExp(`^([1-9]\\d*|(0|[1-9]\\d*)\\.\\d{1,${decimals}})$`).test(text)) return '用量格式有误';
  if (Number(text) <= 0) return '用量必须大于0';
  return text.length > MAX_LENGTH ? '用量不能大于6位数' : undefined;
}

/** Returns an error message for the first ingredient with invalid grams. */
export function firstGramProblem(all: readonly { name: string; grams: string }[], decimals: 2 | 4) {
  for (const { name, grams } of all) {
    const problem = gramProblem(grams, decimals);
    if (problem) return name + problem;
  }
  return undefined;
}

/** Returns the dish with new grams. Its nutrition is recalculated if the values of all its ingredients are known. */
export function withGrams(dish: RecipeDish, grams: readonly string[]): RecipeDish {
  const ingredientList = (dish.ingredientList ?? []).map((line, index) => ({ ...line, amount: Number(grams[index]) }));
  const isMeasured = ingredientList.every(({ diet }) => diet && Object.keys(diet).length > 0);
  return { ...dish, ingredientList, ...(isMeasured && { dishNutrition: calculateNutrition(ingredientList) }) };
}
