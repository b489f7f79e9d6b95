import { isSame } from '#/components/requests/mergeChanges';
import { useAction } from '#/components/requests/useAction';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { overwriteQuestion } from '#/components/requests/useRecordForm';
import { confirm, toast } from '#/kit';
import { cookbookOf, dayIn, isFilled, readableOf, weekOf } from '#/screens/recipe/cookbook';
import {
  createCookbooksDay,
  type DayCookbook,
  getCookbooksInfo,
  type NutritionValues,
  updateCookbooksDay,
} from '#/screens/recipe/requests/cookbooks';
import { reportUMeng } from '#/services/host';
import { getDateInfo } from '#/utils/weeks';
import { useShownDay } from './useShownDay';
import type { useWriting } from './useWriting';

/** Publishes the day that is being edited. `zeros` replace missing nutrition values. */
export function usePublishing(writing: ReturnType<typeof useWriting>, zeros: NutritionValues) {
  const { fetchAnswer } = useAnswerCache();
  const show = useShownDay();

  const send = async (written: DayCookbook) => {
    const { cookDate } = written;
    const week = await fetchAnswer(getCookbooksInfo, weekOf(cookDate));
    const latest = dayIn(week, cookDate);
    const hasConflicts = [writing.published, written].every(
      (known) => known && !isSame(readableOf(latest), readableOf(known)),
    );
    if (hasConflicts && !(await confirm(overwriteQuestion))) return false;

    if (week.some(isFilled)) {
      reportUMeng('recipe_release');
      await updateCookbooksDay({ dayCookbook: written });
      reportUMeng('recipe_release_success');
    } else {
      const { firstDayOfWeek, weekNo } = getDateInfo(cookDate);
      await createCookbooksDay({ weekStartDate: firstDayOfWeek, weekNo, dayCookbook: written });
      await fetchAnswer(getCookbooksInfo, weekOf(cookDate)).catch(() => {}); // `show` needs the days of the week, which are new
    }
    return written;
  };
  const finish = (written: DayCookbook) => {
    show(written);
    writing.finish();
  };
  const publishing = useAction(send, { success: '保存成功', blocksPage: true, next: finish });

  const publish = () => {
    const written = cookbookOf(writing.cookDate, writing, zeros);
    if (writing.isUploading) toast.middle('图片还在上传，请稍候');
    else if (!isFilled(written)) toast.middle('食谱图片和菜肴至少添加一个');
    else void publishing.run(written);
  };
  return { publish, isPublishing: publishing.isBusy };
}
