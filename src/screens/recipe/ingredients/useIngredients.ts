import { useState } from 'react';
import { confirm as ask, toast } from '#/kit';
import { firstGramProblem } from '#/screens/recipe/grams';
import { useTicked } from '#/screens/recipe/picking/useTicked';
import type { Id } from '#/services/serviceAddresses';

/** The ingredients that are ticked for a new dish. They can be confirmed once all their grams are valid. */
export function useIngredients() {
  const { ticked, confirm } = useTicked('checkedIngredientListData');
  const [unticked] = useState(() => new Map<Id, string>());
  return {
    ticked,
    /** The names of ingredients that have grams but no tick. */
    unticked,
    async confirm() {
      const all = ticked.getState().items.map(({ ingredientName, amount = '' }) => ({
        name: ingredientName,
        grams: String(amount),
      }));
      const problem = firstGramProblem(all, 2);
      if (problem) return toast.middle(problem);
      // Families read what is in a dish, so no ingredient may be missing by mistake.
      const content = `${[...unticked.values()].join('、')}已填写用量但未选择，确定不添加吗？`;
      if (unticked.size === 0 || (await ask({ title: '提示', content }))) void confirm();
    },
  };
}
