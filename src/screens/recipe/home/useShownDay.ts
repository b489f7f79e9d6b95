import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { type DayCookbook, getCookbooksInfo } from '#/screens/recipe/requests/cookbooks';

/** Shows a day as it has just been changed, until its week reloads. */
export function useShownDay() {
  const { updateCache } = useAnswerCache();
  return (changed: DayCookbook) =>
    updateCache(getCookbooksInfo, (day) => (day.cookDate === changed.cookDate ? changed : day));
}
