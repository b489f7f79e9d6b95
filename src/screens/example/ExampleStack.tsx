import { featureStack } from '#/components/navigation/featureStack';
import { ExampleScreen } from './ExampleScreen';
import { FormScreen } from './FormScreen';
import { galleryScreens } from './gallery/galleryScreens';

const noBackButton = { headerLeft: () => null };

/** Examples of the controls. The preview also registers the gallery of the whole kit. */
export const ExampleStack = featureStack({
  first: 'Home',
  screens: {
    Home: { title: 'UI案例', screen: () => ExampleScreen, options: noBackButton, isPublic: true },
    LongForm: { title: '表单', screen: () => FormScreen, options: noBackButton, byLink: 'never' },
    ...galleryScreens,
  },
});
