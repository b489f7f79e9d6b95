import { isSame } from '#/components/requests/mergeChanges';
import { useAction } from '#/components/requests/useAction';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { overwriteQuestion } from '#/components/requests/useRecordForm';
import { confirm, toast } from '#/kit';
import { cookbookOf, dayIn, isFilled, visiblePartOf, weekOf } from '#/screens/recipe/cookbook';
import {
  createCookbooksDay,
  type DayCookbook,
  getCookbooksInfo,
  type NutritionValues,
  updateCookbooksDay,
} from '#/screens/recipe/requests/cookbooks';
import { reportUMeng } from '#/services/host';
import { getDateInfo } from '#/utils/weeks';
import type { useDayEditing } from './useDayEditing';
import { useShownDay } from './useShownDay';

/** Publishes the day that is being edited. `zeros` replace missing nutrition values. */
export function usePublishing(editing: ReturnType<typeof useDayEditing>, zeros: NutritionValues) {
  const { fetchAnswer } = useAnswerCache();
  const show = useShownDay();

  const send = async (cookbook: DayCookbook) => {
    const { cookDate } = cookbook;
    const week = await fetchAnswer(getCookbooksInfo, weekOf(cookDate));
    const latest = dayIn(week, cookDate);
    const hasConflicts = [editing.published, cookbook].every(
      (known) => known && !isSame(visiblePartOf(latest), visiblePartOf(known)),
    );
    if (hasConflicts && !(await confirm(overwriteQuestion))) return false;

    if (week.some(isFilled)) {
      reportUMeng('recipe_release');
      await updateCookbooksDay({ dayCookbook: cookbook });
      reportUMeng('recipe_release_success');
    } else {
      const { firstDayOfWeek, weekNo } = getDateInfo(cookDate);
      await createCookbooksDay({ weekStartDate: firstDayOfWeek, weekNo, dayCookbook: cookbook });
      await fetchAnswer(getCookbooksInfo, weekOf(cookDate)).catch(() => {}); // `show` needs the days of the week, which are new
    }
    return cookbook;
  };
  const finish = (cookbook: DayCookbook) => {
    show(cookbook);
    editing.finish();
  };
  const publishing = useAction(send, { success: '保存成功', blocksPage: true, next: finish });

  const publish = () => {
    const cookbook = cookbookOf(editing.cookDate, editing, zeros);
    if (editing.isUploading) toast.middle('图片还在上传，请稍候');
    else if (!isFilled(cookbook)) toast.middle('食谱图片和菜肴至少添加一个');
    else void publishing.run(cookbook);
  };
  return { publish, isPublishing: publishing.isBusy };
}
