import type { LocalPicture } from '#/device/mediaTypes';
import { compressionImage } from '#/device/picture';
import { type UploadedFile, uploadTemporary } from './uploadFile';
import { uploadToast } from './uploadToast';

/** Resizes a picked picture and uploads it. If it fails, it tells the user why and returns undefined. */
export async function sendPicture(module: string, source: string): Promise<UploadedFile | undefined> {
  uploadToast.show();
  let picture: LocalPicture;
  try {
    picture = await compressionImage(source);
  } catch {
    return uploadToast.fail('图片压缩失败，请重试');
  }
  return sendReadyPicture(module, picture);
}

/** Uploads a picture that needs no resizing. */
export async function sendReadyPicture(module: string, { uri, name, size }: LocalPicture) {
  try {
    return await uploadTemporary(module, { uri, name, type: 'image/jpeg', size });
  } catch {
    return uploadToast.fail('上传失败');
  }
}
