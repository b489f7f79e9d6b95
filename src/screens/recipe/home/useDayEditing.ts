import { useEffect, useRef } from 'react';
import { useStore } from 'zustand';
import { askToSaveDraft } from '#/components/navigation/askToSaveDraft';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { useAction } from '#/components/requests/useAction';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { toast } from '#/kit';
import { dayIn, isFilled, weekOf } from '#/screens/recipe/cookbook';
import { recipeDrafts } from '#/screens/recipe/recipeDrafts';
import { uploads, useRecipeStore } from '#/screens/recipe/recipeStore';
import { getCookbooksInfo } from '#/screens/recipe/requests/cookbooks';
import { defaultSectionValue, mergeSameMeal, type RecipeSection } from '#/screens/recipe/sections';
import { userStore } from '#/store/userStore';

/** The day that is being edited on this page: starts and ends the editing, and saves drafts. */
export function useDayEditing() {
  const recipe = useRecipeStore();
  const state = useStore(recipe);
  const { cookDate, saveDraft, stop } = state;
  const isUploading = useStore(uploads, ({ days }) => days.includes(cookDate));
  const drafts = recipeDrafts(userStore());
  const { fetchAnswer } = useAnswerCache();
  useEffect(() => stop, [stop]);
  // The platform stores no meals without dishes. They are kept here, and are back when the user edits the day again.
  const planned = useRef<Record<string, RecipeSection[]>>({});

  // Loads the week again first: a colleague may have published since.
  const beginning = useAction(
    async (day: string) => {
      const published = dayIn(await fetchAnswer(getCookbooksInfo, weekOf(day)), day);
      return { published, draft: await drafts.read(day) };
    },
    {
      blocksPage: true,
      next: ({ published, draft }) => {
        const { cookDate: day, dishList, cookPictureList } = published;
        const meals = mergeSameMeal(dishList, isFilled(published) ? planned.current[day] : []);
        recipe.setState({
          cookDate: day,
          published: draft?.published ?? published,
          recipeSectionList: draft?.recipeSectionData ?? (meals.length > 0 ? meals : defaultSectionValue),
          cookPictureList: draft?.cookPictureList ?? cookPictureList,
        });
      },
    },
  );

  const storeDraft = async () => {
    const { recipeSectionList, cookPictureList, published } = recipe.getState(); // pictures may have been added meanwhile
    const isStored = await drafts.save(cookDate, { recipeSectionData: recipeSectionList, cookPictureList, published });
    toast.middle(isStored ? '保存成功' : '保存失败，请检查手机存储空间');
    return isStored;
  };
  const isUnsaved = cookDate !== '' && (saveDraft || isUploading);
  const askToLeave = () =>
    askToSaveDraft(storeDraft, { question: '是否保存草稿?', discard: () => void drafts.remove(cookDate) });
  useUnsavedChanges(isUnsaved, askToLeave);

  return {
    ...state,
    /** Whether some of its pictures are still uploading. */
    isUploading,
    begin: beginning.run,
    /** Ends the editing and shows the published day. Returns false if the user chooses to go on editing. */
    async leave() {
      if (isUnsaved && !(await askToLeave())) return false;
      stop();
      return true;
    },
    /** To be called once the day has been published. */
    finish() {
      void drafts.remove(cookDate);
      planned.current[cookDate] = recipe.getState().recipeSectionList;
      stop();
    },
  };
}
