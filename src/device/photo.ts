import {
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';

export type PhotoSource = 'library' | 'camera';
export type PhotoOptions = ImagePickerOptions;
export type Photo = { uri: string; fileName?: string; fileType?: string; fileSize?: number };

/** Lets the user choose or take a photo with the phone's own picker or camera. Returns undefined if they cancel. */
export async function getPhoto(source: PhotoSource, options: PhotoOptions): Promise<Photo | undefined> {
  if (source === 'camera') await requestCameraPermissionsAsync(); // an iPhone doesn't ask by itself here
  const launch = source === 'library' ? launchImageLibraryAsync : launchCameraAsync;
  const { assets } = await launch(options);
  const picked = assets?.[0];
  return (
    picked && {
      uri: picked.uri,
      fileName: picked.fileName ?? undefined,
      fileType: picked.mimeType,
      fileSize: picked.fileSize,
    }
  );
}
