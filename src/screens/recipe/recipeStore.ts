import { createStore, type StoreApi, useStore } from 'zustand';
import { isOpenRoot, useRootView } from '#/kit';
import type { WrittenDay } from './cookbook';
import type { DayCookbook } from './requests/cookbooks';
import type { RecipeDish, RecipeIngredient } from './requests/dishes';

type Writing = WrittenDay & {
  /** The day that is being written, "YYYY-MM-DD"; "" while none is. */
  cookDate: string;
  /** What was published of it when its writing began. */
  published?: DayCookbook;
  /** It has changes that are neither published nor kept as a draft. */
  saveDraft: boolean;
};

type RecipeState = Writing & {
  /** The dishes that are chosen for one of its meals. */
  checkedDishListData: readonly RecipeDish[];
  /** The ingredients that are chosen for a new dish, with their grams as they were typed. */
  checkedIngredientListData: readonly RecipeIngredient[];
  /** Changes the day as it is by now. */
  edit: (change: (now: WrittenDay) => Partial<WrittenDay>) => void;
  /** Ends the writing: whatever was not published or kept is gone. */
  stop: () => void;
};

const nothing: Writing = {
  cookDate: '',
  published: undefined,
  recipeSectionList: [],
  cookPictureList: [],
  saveDraft: false,
};

const createRecipeStore = () =>
  createStore<RecipeState>()((set) => ({
    ...nothing,
    checkedDishListData: [],
    checkedIngredientListData: [],
    edit: (change) => set((now) => ({ ...change(now), saveDraft: true })),
    stop: () => set(nothing),
  }));

const stores = new Map<symbol | undefined, StoreApi<RecipeState>>();

/**
 * What the recipe pages of one root view share while a day is written. Each root view has its own: the host may open
 * another day above, and no meal may get from one into the other.
 */
export function useRecipeStore() {
  const root = useRootView();
  let store = stores.get(root);
  if (!store) {
    for (const other of stores.keys()) if (!isOpenRoot(other)) stores.delete(other);
    store = createRecipeStore();
    stores.set(root, store);
  }
  return store;
}

/** Where a day is being written by now: on the page of `own`, or on one that was opened since. */
export const writerOf = (cookDate: string, own: StoreApi<RecipeState>) =>
  [own, ...stores.values()].find((store) => store.getState().cookDate === cookDate);

/** The days that pictures are on their way to, one for each upload: it goes on when its page has been left. */
export const uploads = createStore<{ days: readonly string[] }>()(() => ({ days: [] }));

/** What a component shows of it. */
export const recipeStore = <Part>(select: (state: RecipeState) => Part) => useStore(useRecipeStore(), select);
