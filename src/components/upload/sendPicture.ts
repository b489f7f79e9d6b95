import type { LocalPicture } from '../../device/mediaTypes';
import { compressionImage } from '../../device/picture';
import { type UploadedFile, uploadFile } from './uploadFile';
import { uploadNotice } from './uploadNotice';

/** Resizes a picked picture and stores it. A failure has been said when nothing comes back. */
export async function sendPicture(module: string, source: string): Promise<UploadedFile | undefined> {
  uploadNotice.show();
  let picture: LocalPicture;
  try {
    picture = await compressionImage(source);
  } catch {
    uploadNotice.fail('图片压缩失败，请重试');
    return undefined;
  }
  return sendReadyPicture(module, picture);
}

/** Stores a picture that has its size already. */
export async function sendReadyPicture(module: string, { uri, path, name, size }: LocalPicture) {
  try {
    const file = { uri: uri || path, name: name || 'image.jpg', type: 'image/jpeg', size: size || 0 };
    return await uploadFile(module, file);
  } catch {
    uploadNotice.fail('上传失败');
    return undefined;
  }
}
