import dayjs from 'dayjs';
import { commonImages } from '#/assets/images/common';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { useAction } from '#/components/requests/useAction';
import { actionSheet, toast } from '#/kit';
import { isFilled, readPlan, switchType } from '#/screens/weeklyPlan/plan';
import { getWeeklyPlan } from '#/screens/weeklyPlan/requests';
import { positionInWeek } from '#/screens/weeklyPlan/week';
import { Analytics } from '#/services/analytics/Analytics';
import { askToReplace } from './askToReplace';
import type { usePlanEditing } from './usePlanEditing';

/** The menu at the right of the editor's header: switches between text and pictures, and copies last week's plan. */
export function usePlanMenu({ plan, classId, update, copy }: ReturnType<typeof usePlanEditing>, date: string) {
  const isText = plan?.type === 1;
  const changeType = () => {
    Analytics.track('activity_switchpub_click', { publishMethod: isText ? '图片版本' : '文字版本' });
    update(switchType);
  };

  const { startDate } = positionInWeek(dayjs(date).subtract(1, 'week').toDate());
  const copying = useAction(() => getWeeklyPlan({ startDate, classId }), {
    blocksPage: true, // blocks typing, since the copy would replace what is typed meanwhile
    next: async (answer) => {
      Analytics.track('activity_copyprevweek_click');
      const lastWeek = readPlan(answer);
      if (lastWeek.type === 0) return toast.middle('上一周无数据');
      const isReplaced = plan && isFilled({ ...plan, type: lastWeek.type });
      if (!isReplaced || (await askToReplace('本周'))) copy(lastWeek);
    },
  });

  const open = () =>
    actionSheet({
      entries: [
        { text: isText ? '切换为图片版本' : '切换为文字版本', onPress: changeType },
        { text: '复制上一周', onPress: copying.run },
      ],
    });
  useHeaderButton(plan && '更多', open, { icon: commonImages.moreIcon });
}
