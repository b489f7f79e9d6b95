import { useState } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';
import { useHandOver } from '#/components/navigation/useHandOver';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { useRecipeStore } from '#/screens/recipe/recipeStore';
import type { RecipeDish, RecipeIngredient } from '#/screens/recipe/requests/dishes';

/** What is ticked, in the order of the ticks. Rows listen to it by themselves: a tick among hundreds redraws its own row. */
export type Ticked<Item> = StoreApi<{ items: readonly Item[] }>;

type Lists = { checkedDishListData: RecipeDish; checkedIngredientListData: RecipeIngredient };

/**
 * The ticks of a list that adds to what is chosen. They count once they are confirmed: `confirm` closes the page, and
 * `keep` leaves it open.
 */
export function useTicked<List extends keyof Lists>(list: List) {
  const recipe = useRecipeStore();
  const [kept, setKept] = useState(() => recipe.getState()[list] as readonly Lists[List][]);
  const [ticked] = useState<Ticked<Lists[List]>>(() => createStore(() => ({ items: kept })));
  const isChanged = useStore(ticked, ({ items }) => items !== kept);
  useUnsavedChanges(isChanged, '选择尚未确认');

  const keep = () => {
    const { items } = ticked.getState();
    setKept(items);
    recipe.setState({ [list]: items });
  };
  return { ticked, keep, confirm: useHandOver(keep).run };
}
