import { featureStack } from '#/components/navigation/featureStack';
import { type Prefetch, prefetchRequest } from '#/components/requests/useRequest';
import { getGradeClassList } from '#/services/requests/school';
import { today } from '#/services/useToday';
import { DrinkingBind } from './bind/DrinkingBind';
import { DrinkingDetail } from './child/DrinkingDetail';
import { DrinkingStudents } from './home/DrinkingStudents';
import { apiGetBindDrinkStatus, apiGetDrinkDetail, dispenserArgs } from './requests';

/** Asks whether the school has a dispenser, and at the same time for the data that is shown if it has one. */
const prefetchWith =
  (prefetchData: (childId: string) => Prefetch): Prefetch =>
  async (cache, sender) => {
    const { instId, studentId } = sender.user;
    const prefetches = [prefetchRequest(apiGetBindDrinkStatus, dispenserArgs(instId)), prefetchData(studentId)];
    await Promise.all(prefetches.map((prefetch) => prefetch(cache, sender)));
  };

/** The children's cups, and how much each child drinks, as measured by the school's water dispenser. */
export const DrinkWaterStack = featureStack({
  options: { gestureEnabled: false },
  screens: {
    DrinkingStudents: {
      title: '智慧饮水机',
      screen: () => DrinkingStudents,
      prefetch: () => prefetchWith(() => prefetchRequest(getGradeClassList, [false])),
    },
    DrinkingBind: { title: '饮水机绑定', screen: () => DrinkingBind, byLink: 'never' },
    DrinkingDetail: {
      title: '饮水详情',
      screen: () => DrinkingDetail,
      prefetch: ({ id }) =>
        prefetchWith((childId) =>
          prefetchRequest(apiGetDrinkDetail, [{ studentId: id || childId, curDate: today().slice(0, 7) }]),
        ),
    },
  },
});
