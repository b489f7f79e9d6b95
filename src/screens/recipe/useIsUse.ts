import { useRequest } from '#/components/requests/useRequest';
import { getRecipeSet } from './requests/cookbooks';

/** Whether the school's recipes show grams and nutrition. */
export const useIsUse = () => useRequest(getRecipeSet, []).data?.isUse ?? false;
