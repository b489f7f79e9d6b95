import { featureStack } from '#/components/navigation/featureStack';
import { IndexScreen } from './IndexScreen';

/** The assistants for office work. */
export const AIStack = featureStack({
  title: 'AI助手',
  screens: { IndexScreen: { screen: () => IndexScreen, options: { headerShown: false } } },
});
