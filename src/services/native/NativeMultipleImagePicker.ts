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
  numberOfColumn: CodegenTypes.Int32;
  /** Items can be looked at before they are picked. */
  isPreview: boolean;
  /** The host makes thumbnails of picked videos. */
  isExportThumbnail: boolean;
  /** The grid offers the camera. */
  usedCameraButton: boolean;
};

/**
 * A picked file, which the app must be able to read until it has been uploaded. `path` and `realPath` both name the file, as a
 * plain path or as "file://…"; one of them is enough.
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
 * The host's media picker: without it the user can't send pictures or videos. React Native generates the host's side of this
 * interface from this file.
 */
export interface Spec extends TurboModule {
  /** Lets the user pick pictures or videos. Fails when the user picks none. */
  openPicker(options: PickerOptions): Promise<PickedMedia[]>;
}

/** Null in a host without it, where `getEnforcing` would crash the app. */
export const NativeMultipleImagePicker = TurboModuleRegistry.get<Spec>('MultipleImagePicker');
