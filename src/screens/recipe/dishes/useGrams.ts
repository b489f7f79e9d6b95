import { useState } from 'react';
import { isSame } from '#/components/requests/mergeChanges';
import { toast } from '#/kit';
import { firstGramProblem, gramProblem, withGrams } from '#/screens/recipe/grams';
import type { RecipeDish } from '#/screens/recipe/requests/dishes';

/** The grams of a dish's ingredients, while they are typed: for `GramFields`. */
export function useGrams(dish: RecipeDish) {
  const lines = dish.ingredientList ?? [];
  const [before] = useState(() => lines.map(({ amount }) => (amount ? String(amount) : '')));
  const [grams, setGrams] = useState(before);
  const isChanged = !isSame(grams, before);
  return {
    names: lines.map(({ ingredientName }) => ingredientName),
    grams,
    isChanged,
    change(place: number, text: string) {
      setGrams((now) => now.map((one, other) => (other === place ? text : one)));
      const problem = gramProblem(text, 4);
      if (problem) toast.top(problem);
    },
    /** The dish as it is weighed now; nothing where something is wrong with it, which has then been said. */
    weighed(): RecipeDish | undefined {
      const all = lines.map(({ ingredientName: name }, place) => ({ name, grams: grams[place] ?? '' }));
      const problem = firstGramProblem(all, 4);
      if (!problem) return isChanged ? withGrams(dish, grams) : dish; // the platform's own nutrients stay with its grams
      toast.hide(); // what was said of a single field would keep this from being seen
      toast.top(problem);
    },
  };
}
