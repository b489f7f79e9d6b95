import { useAnswers } from '#/components/requests/useAnswers';
import { type DayCookbook, getCookbooksInfo } from '#/screens/recipe/requests/cookbooks';

/** Shows a day as it has just been changed, until its week reloads. */
export function useShownDay() {
  const { mend } = useAnswers();
  return (changed: DayCookbook) => mend(getCookbooksInfo, (day) => (day.cookDate === changed.cookDate ? changed : day));
}
