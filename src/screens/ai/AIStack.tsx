import { featureStack } from '#/components/navigation/featureStack';
import { notBuilt } from '#/components/navigation/notBuilt';

/** The assistants for office work. */
export const AIStack = featureStack({ title: 'AI助手', screens: { IndexScreen: { screen: notBuilt } } });
