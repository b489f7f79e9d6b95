import { featureStack } from '#/components/navigation/featureStack';
import { DrinkingBind } from './bind/DrinkingBind';
import { DrinkingDetail } from './child/DrinkingDetail';
import { DrinkingStudents } from './home/DrinkingStudents';

/** What the school's water dispenser knows of each child's cup. */
export const DrinkWaterStack = featureStack({
  options: { gestureEnabled: false },
  isPrivate: true,
  screens: {
    DrinkingStudents: { title: '智慧饮水机', screen: () => DrinkingStudents },
    DrinkingBind: { title: '饮水机绑定', screen: () => DrinkingBind },
    DrinkingDetail: { title: '饮水详情', screen: () => DrinkingDetail },
  },
});
