import { deleteFile } from '#/device/deleteFile';
import type { PickedDocument } from '#/device/pickDocument';
import { generateKeyByFile } from './objectKey';
import { type UploadedFile, uploadTemporary } from './uploadFile';
import { uploadToast } from './uploadToast';

const KB = 1024;
const MB = 1024 * KB;

/** Uploads a picked document unchanged. If it fails, it tells the user why and returns undefined. */
export async function sendDocument(
  module: string,
  picked: PickedDocument,
  maxSize = 20 * MB,
): Promise<UploadedFile | undefined> {
  const { uri, name, type, size = 0 } = picked;
  if (size > maxSize) {
    deleteFile(uri); // the picker may have made a copy
    return uploadToast.fail(`请选择小于 ${sizeText(maxSize)} 的文件`);
  }

  uploadToast.show();
  try {
    const key = generateKeyByFile(picked, module);
    const file = await uploadTemporary(module, { uri, name: name || 'file.mp4', type, size }, key);
    uploadToast.hide();
    return file;
  } catch {
    return uploadToast.fail('上传失败');
  }
}

const sizeText = (bytes: number) => (bytes < MB ? `${bytes / KB}KB` : `${bytes / MB}MB`);
