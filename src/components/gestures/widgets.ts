/**
 * Everything that is built on react-native-gesture-handler and react-native-reanimated. Render it with `GestureWidgets`, which
 * loads it late in a browser: otherwise these libraries would be a third of the script needed for the first screen.
 */
export { CropZoom } from 'react-native-zoom-toolkit';
export { PicturePager } from '#/components/media/ImagePreview/PicturePager';
export { SortableItems } from './SortableItems';
export { SpringBox } from './SpringBox';
