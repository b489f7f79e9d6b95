import { pickDocument } from '#/device/pickDocument';
import { generateKeyByFile } from './objectKey';
import { type UploadedFile, uploadFile } from './uploadFile';
import { uploadNotice } from './uploadNotice';

const KB = 1024;
const MB = 1024 * KB;

/** Lets the user choose a document of the given types and stores it; nothing when they cancel or it is too large. */
export async function sendDocument(
  module: string,
  types: string | string[] | undefined,
  maxSize = 20 * MB,
): Promise<UploadedFile | undefined> {
  const picked = await pickDocument(types);
  if (!picked) return undefined;
  const { uri, name, type, size = 0 } = picked;
  if (size > maxSize) return uploadNotice.fail(`请选择小于 ${sizeText(maxSize)} 的文件`);

  uploadNotice.show();
  try {
    const key = generateKeyByFile(picked, module);
    const file = await uploadFile(module, { uri, name: name || 'file.mp4', type, size }, key);
    uploadNotice.hide();
    return file;
  } catch (error) {
    uploadNotice.fail('上传失败');
    throw error;
  }
}

const sizeText = (bytes: number) => (bytes < MB ? `${bytes / KB}KB` : `${bytes / MB}MB`);
