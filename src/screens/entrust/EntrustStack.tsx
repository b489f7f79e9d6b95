import { featureStack } from '#/components/navigation/featureStack';
import { EntrustDetail } from './EntrustDetail';
import { EntrustList } from './EntrustList';
import { IncreaseEntrust } from './IncreaseEntrust';

/** Short notes that parents leave for the teachers of their child. */
export const EntrustStack = featureStack({
  options: { gestureEnabled: false },
  screens: {
    ListScreen: { title: '嘱托', screen: () => EntrustList },
    DetailScreen: { title: '详情', screen: () => EntrustDetail },
    IndexScreen: { title: '添加嘱托', screen: () => IncreaseEntrust },
  },
});
