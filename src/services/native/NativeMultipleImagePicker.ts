import type { CodegenTypes, TurboModule } from 'react-native';
import { TurboModuleRegistry } from './TurboModuleRegistry';

export type PickerOptions = {
  mediaType: 'image' | 'video';
  /** The most items that can be picked. */
  maxSelectedAssets: CodegenTypes.Int32;
  /** Pick exactly one item. */
  singleSelectedMode: boolean;
  /** The most videos that can be picked. */
  maxVideo: CodegenTypes.Int32;
  /** The longest video offered, in seconds. */
  maxVideoDuration: CodegenTypes.Int32;
  /** The columns of the grid. */
  numberOfColumn: CodegenTypes.Int32;
  /** Items can be looked at before they are picked. */
  isPreview: boolean;
  /** The host makes thumbnails of picked videos. */
  isExportThumbnail: boolean;
  /** The grid offers the camera. */
  usedCameraButton: boolean;
};

/**
 * A file that the app may read until it has been sent. `path` and `realPath` both lead there, each a bare path or "file://…";
 * one of them is enough.
 */
export type PickedMedia = {
  path?: string;
  realPath?: string;
  fileName?: string;
  /** Such as "video/mp4". */
  mime?: string;
  /** In bytes. */
  size?: CodegenTypes.Double;
};

/**
 * The host's media picker: without it no picture and no film can be sent. React Native writes the host's side of this
 * interface from this file.
 */
export interface Spec extends TurboModule {
  /** Lets the user pick pictures or videos. Fails when the user picks none. */
  openPicker(options: PickerOptions): Promise<PickedMedia[]>;
}

/** Null in a host without it: `getEnforcing` would end the app there. */
export const NativeMultipleImagePicker = TurboModuleRegistry.get<Spec>('MultipleImagePicker');
