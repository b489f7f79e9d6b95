import type { Screen } from '#/components/navigation/featureStack';
import { GalleryScreen } from './GalleryScreen';
import { pages } from './pages';

export const galleryScreens: Record<string, Screen> = {
  GalleryScreen: { title: '控件库', screen: () => GalleryScreen },
  ...pages,
};
