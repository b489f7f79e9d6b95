import { useRequest } from '#/components/requests/useRequest';
import { getRecipeSet } from './requests/cookbooks';

/** Whether the school's recipes tell the grams of each ingredient, and what a day holds. */
export const useIsUse = () => useRequest(getRecipeSet, []).data?.isUse ?? false;
