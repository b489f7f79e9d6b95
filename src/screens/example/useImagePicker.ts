import { useState } from 'react';
import { hasRight, requestRight } from '#/device/permission';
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
  /** May refuse the file by answering false. */
  onBeforeUpload?: (file: Photo) => boolean | Promise<boolean>;
  /** Uploads the file and returns the picture's address. */
  onUpload?: (file: Photo) => Promise<string | undefined>;
  onAfterUpload?: (url?: string) => void;
  onCancel?: () => void;
  /** Hears why there is no picture: the phone or the upload has failed. */
  onFail?: (error: unknown) => void;
  onGrantFail?: () => void;
};

/** Takes one picture from the library or the camera, and through its upload. */
export function useImagePicker({ options, cameraRationale, libraryRationale, ...on }: ImagePickerOptions) {
  const [isUploading, setIsUploading] = useState(false);

  const upload = async (file: Photo) => {
    if (on.onBeforeUpload && !(await on.onBeforeUpload(file))) return undefined;
    setIsUploading(true);
    try {
      const url = await on.onUpload?.(file);
      on.onAfterUpload?.(url);
      return url;
    } finally {
      setIsUploading(false);
    }
  };

  /** Returns the new picture's address, if there is one. */
  const pick = async (source: PhotoSource) => {
    const isCamera = source === 'camera';
    if (!(await isGranted(isCamera ? 'camera' : 'photos', isCamera ? cameraRationale : libraryRationale))) {
      on.onGrantFail?.();
      return undefined;
    }
    try {
      const file = await getPhoto(source, options);
      if (file) return await upload(file);
      on.onCancel?.();
    } catch (error) {
      on.onFail?.(error);
    }
    return undefined;
  };

  return { pick, isUploading };
}

/** An iPhone asks by itself, at the first use. */
async function isGranted(right: 'photos' | 'camera', rationale: Rationale) {
  if (settings.os !== 'android' || (await hasRight(right))) return true;
  return (await explain(rationale)) && (await requestRight(right)) === 'granted';
}

function explain({ title, message, buttonPositive, buttonNegative, buttonNeutral }: Rationale): Promise<boolean> {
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
