import { GalleryScreen } from './GalleryScreen';
import { pages } from './pages';

export const galleryScreens = {
  GalleryScreen: { title: '控件库', screen: () => GalleryScreen },
  ...pages,
};
