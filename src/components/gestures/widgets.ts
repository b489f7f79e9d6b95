/**
 * All that is built on react-native-gesture-handler and react-native-reanimated. Draw it with `GestureWidgets`: these
 * libraries are a third of the script that a browser would else have to read before the first screen.
 */
export { CropZoom } from 'react-native-zoom-toolkit';
export { PicturePager } from '#/components/media/ImagePreview/PicturePager';
export { SortableItems } from './SortableItems';
export { SpringBox } from './SpringBox';
