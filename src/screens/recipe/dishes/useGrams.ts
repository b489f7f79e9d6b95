import { useState } from 'react';
import { isSame } from '#/components/requests/mergeChanges';
import { toast } from '#/kit';
import { firstGramProblem, gramProblem, withGrams } from '#/screens/recipe/grams';
import type { RecipeDish } from '#/screens/recipe/requests/dishes';

/** The state of `GramFields`: the typed grams of a dish's ingredients. */
export function useGrams(dish: RecipeDish) {
  const lines = dish.ingredientList ?? [];
  const [initialGrams] = useState(() => lines.map(({ amount }) => (amount ? String(amount) : '')));
  const [grams, setGrams] = useState(initialGrams);
  const isChanged = !isSame(grams, initialGrams);
  return {
    names: lines.map(({ ingredientName }) => ingredientName),
    grams,
    isChanged,
    change(index: number, text: string) {
      setGrams((now) => now.map((one, other) => (other === index ? text : one)));
      const problem = gramProblem(text, 4);
      if (problem) toast.top(problem);
    },
    /** Returns the dish with the typed grams. If some are invalid, shows a message and returns undefined. */
    getDish(): RecipeDish | undefined {
      const all = lines.map(({ ingredientName: name }, index) => ({ name, grams: grams[index] ?? '' }));
      const problem = firstGramProblem(all, 4);
      if (!problem) return isChanged ? withGrams(dish, grams) : dish; // unchanged grams keep the platform's nutrition values
      toast.hide(); // a message about a single field would hide this one
      toast.top(problem);
    },
  };
}
