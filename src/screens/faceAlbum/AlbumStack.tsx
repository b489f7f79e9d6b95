import { featureStack } from '#/components/navigation/featureStack';
import { IndexScreen } from './IndexScreen';

/** The photos of the class on which a child's face was found. */
export const AlbumStack = featureStack({
  screens: { IndexScreen: { title: '在园时光', screen: () => IndexScreen } },
});
