import { featureStack } from '#/components/navigation/featureStack';
import { prefetchRequest } from '#/components/requests/useRequest';
import { ParentsIndexScreen } from './ranks/ParentsIndexScreen';
import { TeacherIndexScreen } from './ranks/TeacherIndexScreen';
import { FlowerRecordScreen } from './records/FlowerRecordScreen';
import { getTasks, weekRank } from './requests';
import { ParentsTaskScreen } from './tasks/ParentsTaskScreen';
import { TeacherTaskScreen } from './tasks/TeacherTaskScreen';

/** A transparent header over the page, which begins at the top of the screen. */
const overPage = { headerTransparent: true };

/** Red flowers, which users earn by tasks: the tasks, the rankings, and the records of what was earned. */
export const PointStack = featureStack({
  first: 'ParentsIndexScreen',
  options: { gestureEnabled: false },
  screens: {
    TeacherIndexScreen: { title: '排行榜', screen: () => TeacherIndexScreen },
    ParentsIndexScreen: {
      title: '宝贝之星',
      screen: () => ParentsIndexScreen,
      prefetch: () => prefetchRequest(weekRank, [{ week: 0 }]),
      options: overPage,
    },
    PointRecordScreen: { title: '小红花明细', screen: () => FlowerRecordScreen },
    TeacherTaskScreen: {
      title: '小红花任务',
      screen: () => TeacherTaskScreen,
      prefetch: () => prefetchRequest(getTasks, []),
      options: overPage,
    },
    ParentsTaskScreen: {
      title: '小红花任务',
      screen: () => ParentsTaskScreen,
      prefetch: () => prefetchRequest(getTasks, []),
    },
  },
});
