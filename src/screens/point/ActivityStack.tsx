import { featureStack } from '#/components/navigation/featureStack';
import { FlowerActivityScreen } from './FlowerActivityScreen';

/** The page of a red-flower activity, to which the host's links lead. */
export const ActivityStack = featureStack({
  title: '活动',
  screens: { FlowerActivityScreen: { screen: () => FlowerActivityScreen } },
});
