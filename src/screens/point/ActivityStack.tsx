import { featureStack } from '#/components/navigation/featureStack';
import { FlowerActivityScreen } from './FlowerActivityScreen';

/** The page of a red-flower activity, which the host opens by deep link. */
export const ActivityStack = featureStack({
  title: '活动',
  screens: { FlowerActivityScreen: { screen: () => FlowerActivityScreen } },
});
