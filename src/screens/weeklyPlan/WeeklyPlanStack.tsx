import { featureStack } from '#/components/navigation/featureStack';
import { HeaderClassPicker } from '#/components/school/HeaderClassPicker';
import { useWeeklyPlanStore } from '#/store/useWeeklyPlanStore';
import { isTeacher } from '#/utils/build';
import { EditScreen } from './editor/EditScreen';
import { IndexScreen } from './IndexScreen';

const CustomHeader = () => <HeaderClassPicker {...useWeeklyPlanStore()} />;
const headerTitle = () => <CustomHeader />;

/** What each class does in a week: written by staff, read by families. */
export const WeeklyPlanStack = featureStack({
  first: 'IndexScreen',
  options: { animation: 'none' },
  screens: {
    IndexScreen: { title: '每周活动', screen: () => IndexScreen, options: isTeacher ? { headerTitle } : undefined },
    EditScreen: { title: '编辑活动', screen: () => EditScreen, options: { headerTitle } },
  },
});
