import { toast } from '#/kit';
import { firstGramProblem } from '#/screens/recipe/grams';
import { useTicked } from '#/screens/recipe/picking/useTicked';

/** The ingredients that are ticked for a new dish. They count once each has its grams. */
export function useIngredients() {
  const { ticked, confirm } = useTicked('checkedIngredientListData');
  return {
    ticked,
    confirm() {
      const all = ticked.getState().items.map(({ ingredientName, amount = '' }) => ({
        name: ingredientName,
        grams: String(amount),
      }));
      const problem = firstGramProblem(all, 2);
      if (problem) toast.middle(problem);
      else void confirm();
    },
  };
}
