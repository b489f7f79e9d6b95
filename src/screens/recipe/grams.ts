import { calculateNutrition } from './nutrition';
import type { RecipeDish } from './requests/dishes';

const LONGEST = 6;

/** What is wrong with typed grams, in words for the user. A list to choose from takes `decimals` 2, a dish's own 4. */
export function gramProblem(text: string, decimals: 2 | 4) {
  if (!new RegExp(`^([1-9]\\d*|(0|[1-9]\\d*)\\.\\d{1,${decimals}})$`).test(text)) return '用量格式有误';
  if (Number(text) <= 0) return '用量必须大于0';
  return text.length > LONGEST ? '用量不能大于6位数' : undefined;
}

/** Says which ingredient is the first with wrong grams, and what is wrong with them. */
export function firstGramProblem(all: readonly { name: string; grams: string }[], decimals: 2 | 4) {
  for (const { name, grams } of all) {
    const problem = gramProblem(grams, decimals);
    if (problem) return name + problem;
  }
  return undefined;
}

/** A dish with other grams of its ingredients. What it holds follows, where that is known of each of them. */
export function withGrams(dish: RecipeDish, grams: readonly string[]): RecipeDish {
  const ingredientList = (dish.ingredientList ?? []).map((line, place) => ({ ...line, amount: Number(grams[place]) }));
  const isMeasured = ingredientList.every(({ diet }) => diet && Object.keys(diet).length > 0);
  return { ...dish, ingredientList, ...(isMeasured && { dishNutrition: calculateNutrition(ingredientList) }) };
}
