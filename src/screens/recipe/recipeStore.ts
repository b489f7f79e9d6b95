import { createStore, type StoreApi, useStore } from 'zustand';
import { isOpenRoot, useRootView } from '#/kit';
import type { EditedDay } from './cookbook';
import type { DayCookbook } from './requests/cookbooks';
import type { RecipeDish, RecipeIngredient } from './requests/dishes';

type Editing = EditedDay & {
  /** The day that is being edited, "YYYY-MM-DD"; "" if there is none. */
  cookDate: string;
  /** The published day when the editing began. */
  published?: DayCookbook;
  /** Whether it has changes that are neither published nor saved as a draft. */
  saveDraft: boolean;
};

type RecipeState = Editing & {
  /** The dishes that are chosen for one of its meals. */
  checkedDishListData: readonly RecipeDish[];
  /** The ingredients that are chosen for a new dish, with their grams as they were typed. */
  checkedIngredientListData: readonly RecipeIngredient[];
  /** Changes the day, based on its current state. */
  edit: (change: (now: EditedDay) => Partial<EditedDay>) => void;
  /** Ends the editing: changes that were neither published nor saved as a draft are lost. */
  stop: () => void;
};

const notEditing: Editing = {
  cookDate: '',
  published: undefined,
  recipeSectionList: [],
  cookPictureList: [],
  saveDraft: false,
};

const createRecipeStore = () =>
  createStore<RecipeState>()((set) => ({
    ...notEditing,
    checkedDishListData: [],
    checkedIngredientListData: [],
    edit: (change) => set((now) => ({ ...change(now), saveDraft: true })),
    stop: () => set(notEditing),
  }));

const stores = new Map<symbol | undefined, StoreApi<RecipeState>>();

/**
 * The state that the recipe pages of one root view share while a day is edited. Each root view has its own store: the host may
 * open another day on top, and the meals of both must not mix.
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

/** The store in which a day is being edited: `own`, or that of another root view. */
export const editingStoreOf = (cookDate: string, own: StoreApi<RecipeState>) =>
  [own, ...stores.values()].find((store) => store.getState().cookDate === cookDate);

/** The days to which pictures are being uploaded, one entry for each upload. An upload goes on after its page has closed. */
export const uploads = createStore<{ days: readonly string[] }>()(() => ({ days: [] }));

/** A hook that selects a part of the store. */
export const recipeStore = <Part>(select: (state: RecipeState) => Part) => useStore(useRecipeStore(), select);
