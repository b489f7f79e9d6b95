import { featureStack } from '#/components/navigation/featureStack';
import { type AskAhead, asksFor } from '#/components/requests/useRequest';
import { getGradeClassList } from '#/services/requests/school';
import { today } from '#/services/useToday';
import { DrinkingBind } from './bind/DrinkingBind';
import { DrinkingDetail } from './child/DrinkingDetail';
import { DrinkingStudents } from './home/DrinkingStudents';
import { apiGetBindDrinkStatus, apiGetDrinkDetail, dispenserOf } from './requests';

/** Whether there is a dispenser, and at the same time what is shown if there is one. */
const asksWith =
  (ask: (childId: string) => AskAhead): AskAhead =>
  async (cache, sender) => {
    const { instId, studentId } = sender.user;
    const asked = [asksFor(apiGetBindDrinkStatus, dispenserOf(instId)), ask(studentId)];
    await Promise.all(asked.map((send) => send(cache, sender)));
  };

/** What the school's water dispenser knows of each child's cup. */
export const DrinkWaterStack = featureStack({
  options: { gestureEnabled: false },
  screens: {
    DrinkingStudents: {
      title: '智慧饮水机',
      screen: () => DrinkingStudents,
      asks: () => asksWith(() => asksFor(getGradeClassList, [false])),
    },
    DrinkingBind: { title: '饮水机绑定', screen: () => DrinkingBind, byLink: 'never' },
    DrinkingDetail: {
      title: '饮水详情',
      screen: () => DrinkingDetail,
      asks: ({ id }) =>
        asksWith((childId) => asksFor(apiGetDrinkDetail, [{ studentId: id || childId, curDate: today().slice(0, 7) }])),
    },
  },
});
