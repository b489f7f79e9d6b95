import { deleteFile } from '#/device/deleteFile';
import { userStore } from '#/store/userStore';
import { generateKey } from './objectKey';
import { type LocalFile, uploadObs } from './uploadObs';
import { uploadToast } from './uploadToast';

/** What a feature receives for each stored file. */
export type UploadedFile = {
  url: string;
  name: string;
  fileSize?: number;
  size?: number;
  type?: string;
  realPath: string;
  duration: number;
  /** Videos: the address of their cover picture. */
  cover?: string;
};

/** Stores a file for a feature: in the user's own folder when no key is given. */
export async function uploadFile(module: string, file: LocalFile, key = ''): Promise<UploadedFile> {
  const { uri, name, type, size, path, duration } = file;
  try {
    const { url, fileSize } = await uploadObs({ uri, name, type, size }, key || generateKey(uri, ownFolder(module)));
    return {
      url,
      name: name || '未命名文件',
      fileSize,
      size: fileSize,
      type,
      realPath: path || uri,
      duration: duration ?? 0,
    };
  } catch (error) {
    uploadToast.hide();
    throw error;
  }
}

/** Uploads a file that the app has written only for the upload, then deletes it from the phone, even if the upload fails. */
export async function uploadTemporary(module: string, file: LocalFile, key?: string) {
  try {
    return await uploadFile(module, file, key);
  } finally {
    deleteFile(file.uri);
  }
}

function ownFolder(module: string) {
  const { instId, userRole, userId } = userStore.getState();
  return [module, instId, userRole === 1 ? 'parent' : 'teacher', userId].join('/');
}
