import dayjs from 'dayjs';
import { checkUnchanged } from '#/components/requests/checkUnchanged';
import { useAction } from '#/components/requests/useAction';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import type { useRequest } from '#/components/requests/useRequest';
import { confirm } from '#/kit';
import { dayIn, isFilled, visiblePartOf, weekOf } from '#/screens/recipe/cookbook';
import {
  copyLastDay,
  copyLastWeek,
  type DayCookbook,
  getCookbooksInfo,
  type NutritionValues,
  updateCookbooksDay,
} from '#/screens/recipe/requests/cookbooks';
import { reportUMeng } from '#/services/host';
import { getDateInfo } from '#/utils/weeks';
import { useShownDay } from './useShownDay';

type Week = ReturnType<typeof useRequest<unknown[], DayCookbook[]>>;

const clearQuestion = { title: '提示', content: '没有可复制的食谱，继续将清空当前内容，确定吗？' };

/** The actions for a published day: delete it, or copy other meals to it. `week` is the request for its week. */
export function useDayActions(cookDate: string, week: Week, zeros: NutritionValues) {
  const { fetchAnswer } = useAnswerCache();
  const show = useShownDay();
  const shownDays = week.data ?? [];

  // These stop an action if a colleague has published something that the user hasn't seen yet.
  const checkDay = () => checkUnchanged(week, (days) => visiblePartOf(dayIn(days, cookDate)));
  const checkWeek = () => checkUnchanged(week, (days) => days.map((day) => visiblePartOf(dayIn([day], day.cookDate))));

  /** If there is nothing to copy, asks before published meals are cleared. */
  const confirmReplacing = async (target: DayCookbook[], source: DayCookbook[]) =>
    source.some(isFilled) || !target.some(isFilled) || confirm(clearQuestion);

  const removing = useAction(
    async () => {
      await checkDay();
      const empty = { cookDate, cookNutrition: zeros, cookPictureList: [], dishList: [] };
      await updateCookbooksDay({ dayCookbook: empty });
      return empty;
    },
    { confirms: { title: '提示', content: '确认删除该天食谱?', confirmText: '确认' }, success: '删除成功', next: show },
  );

  const copyingDay = useAction(
    async () => {
      await checkDay();
      const dayBefore = dayjs(cookDate).subtract(1, 'day').format('YYYY-MM-DD');
      const source = dayIn(await fetchAnswer(getCookbooksInfo, weekOf(dayBefore)), dayBefore);
      if (!(await confirmReplacing([dayIn(shownDays, cookDate)], [source]))) return false;
      const { date, weekNo, weekDay } = getDateInfo(cookDate);
      return copyLastDay({ date, weekNo, weekDay });
    },
    {
      success: '复制成功',
      blocksPage: true,
      next: ({ dishList, cookPictureList }) => {
        show({ cookDate, cookNutrition: {}, cookPictureList: cookPictureList ?? [], dishList: dishList ?? [] });
        reportUMeng('recipe_dayBefore_copy');
      },
    },
  );
  const copyingWeek = useAction(
    async () => {
      await checkWeek();
      const { date, weekNo, lastWeekDate, lastWeekNo } = getDateInfo(cookDate);
      const source = await fetchAnswer(getCookbooksInfo, { date: lastWeekDate, weekNo: lastWeekNo });
      if (!(await confirmReplacing(shownDays, source))) return false;
      await copyLastWeek({ date, weekNo, lastWeekDate, lastWeekNo });
      reportUMeng('recipe_weekBefore_copy');
      await fetchAnswer(getCookbooksInfo, weekOf(cookDate)).catch(() => {}); // the copy has succeeded even if this fails
    },
    { success: '复制成功', blocksPage: true },
  );

  return { remove: removing.run, copyDay: copyingDay.run, copyWeek: copyingWeek.run };
}
