import { useState } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';
import { useReturnResult } from '#/components/navigation/useReturnResult';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { useRecipeStore } from '#/screens/recipe/recipeStore';
import type { RecipeDish, RecipeIngredient } from '#/screens/recipe/requests/dishes';

/** The ticked items, in the order of the ticks. Each row subscribes by itself, so that a tick re-renders only its own row. */
export type Ticked<Item> = StoreApi<{ items: readonly Item[] }>;

type Lists = { checkedDishListData: RecipeDish; checkedIngredientListData: RecipeIngredient };

/**
 * The ticks of a page that adds to the chosen items. They are saved when the user confirms: `confirm` then closes the page,
 * `save` leaves it open.
 */
export function useTicked<List extends keyof Lists>(list: List) {
  const recipe = useRecipeStore();
  const [savedItems, setSavedItems] = useState(() => recipe.getState()[list] as readonly Lists[List][]);
  const [ticked] = useState<Ticked<Lists[List]>>(() => createStore(() => ({ items: savedItems })));
  const isChanged = useStore(ticked, ({ items }) => items !== savedItems);
  useUnsavedChanges(isChanged, '选择尚未确认');

  const save = () => {
    const { items } = ticked.getState();
    setSavedItems(items);
    recipe.setState({ [list]: items });
  };
  return { ticked, save, confirm: useReturnResult(save).run };
}
