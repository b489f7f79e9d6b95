import { featureStack } from '#/components/navigation/featureStack';
import { asksFor } from '#/components/requests/useRequest';
import { ParentsIndexScreen } from './ranks/ParentsIndexScreen';
import { TeacherIndexScreen } from './ranks/TeacherIndexScreen';
import { FlowerRecordScreen } from './records/FlowerRecordScreen';
import { getTasks, weekRank } from './requests';
import { ParentsTaskScreen } from './tasks/ParentsTaskScreen';
import { TeacherTaskScreen } from './tasks/TeacherTaskScreen';

/** The header lies on the page, which begins under it. */
const overPage = { headerTransparent: true };

/** Red flowers: the tasks that earn them, who has how many, and what for. */
export const PointStack = featureStack({
  first: 'ParentsIndexScreen',
  options: { gestureEnabled: false },
  screens: {
    TeacherIndexScreen: { title: '排行榜', screen: () => TeacherIndexScreen },
    ParentsIndexScreen: {
      title: '宝贝之星',
      screen: () => ParentsIndexScreen,
      asks: () => asksFor(weekRank, [{ week: 0 }]),
      options: overPage,
    },
    PointRecordScreen: { title: '小红花明细', screen: () => FlowerRecordScreen },
    TeacherTaskScreen: {
      title: '小红花任务',
      screen: () => TeacherTaskScreen,
      asks: () => asksFor(getTasks, []),
      options: overPage,
    },
    ParentsTaskScreen: { title: '小红花任务', screen: () => ParentsTaskScreen, asks: () => asksFor(getTasks, []) },
  },
});
