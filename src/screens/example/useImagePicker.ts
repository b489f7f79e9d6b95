import { useState } from 'react';
import { hasPhonePermission, requestPhonePermission } from '#/device/permission';
import { getPhoto, type Photo, type PhotoOptions, type PhotoSource } from '#/device/photo';
import { alert } from '#/kit';
import { settings } from '#/settings';

/** Says why the user is asked for a permission. */
type Rationale = {
  title: string;
  message: string;
  buttonPositive: string;
  buttonNegative: string;
  buttonNeutral: string;
};

export type ImagePickerOptions = {
  options: PhotoOptions;
  cameraRationale: Rationale;
  libraryRationale: Rationale;
  /** Returns false to refuse the file. */
  onBeforeUpload?: (file: Photo) => boolean | Promise<boolean>;
  /** Uploads the file and returns the picture's URL. */
  onUpload?: (file: Photo) => Promise<string | undefined>;
  onAfterUpload?: (url?: string) => void;
  onCancel?: () => void;
  /** Called if the phone or the upload fails. */
  onFail?: (error: unknown) => void;
  onGrantFail?: () => void;
};

/** Picks one picture from the library or the camera, and uploads it. */
export function useImagePicker({ options, cameraRationale, libraryRationale, ...callbacks }: ImagePickerOptions) {
  const [isUploading, setIsUploading] = useState(false);

  const upload = async (file: Photo) => {
    if (callbacks.onBeforeUpload && !(await callbacks.onBeforeUpload(file))) return undefined;
    setIsUploading(true);
    try {
      const url = await callbacks.onUpload?.(file);
      callbacks.onAfterUpload?.(url);
      return url;
    } finally {
      setIsUploading(false);
    }
  };

  /** Returns the URL of the new picture, or undefined if there is none. */
  const pick = async (source: PhotoSource) => {
    const isCamera = source === 'camera';
    if (!(await isGranted(isCamera ? 'camera' : 'photos', isCamera ? cameraRationale : libraryRationale))) {
      callbacks.onGrantFail?.();
      return undefined;
    }
    try {
      const file = await getPhoto(source, options);
      if (file) return await upload(file);
      callbacks.onCancel?.();
    } catch (error) {
      callbacks.onFail?.(error);
    }
    return undefined;
  };

  return { pick, isUploading };
}

/** iOS asks for the permission by itself, at the first use. */
async function isGranted(permission: 'photos' | 'camera', rationale: Rationale) {
  if (settings.os !== 'android' || (await hasPhonePermission(permission))) return true;
  return (await showRationale(rationale)) && (await requestPhonePermission(permission)) === 'granted';
}

function showRationale({ title, message, buttonPositive, buttonNegative, buttonNeutral }: Rationale): Promise<boolean> {
  return new Promise((answer) => {
    const refuse = () => answer(false);
    alert({
      title,
      content: message,
      actions: [
        { text: buttonNeutral, onPress: refuse },
        { text: buttonNegative, onPress: refuse },
        { text: buttonPositive, onPress: () => answer(true) },
      ],
    });
  });
}
