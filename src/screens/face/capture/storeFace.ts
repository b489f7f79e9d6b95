import { generateKey } from '#/components/media/upload/objectKey';
import { uploadTemporary } from '#/components/media/upload/uploadFile';
import { deleteFile } from '#/device/deleteFile';
import { compressionImage } from '#/device/picture';
import { faceDetect } from '#/screens/face/requests';

/** Scales a photo down, uploads it and checks whether it shows a face. Deletes the local file, which isn't needed any more. */
export async function storeFace(photo: string, largestSide: number) {
  try {
    const picture = await compressionImage(photo, true, largestSide, largestSide);
    const file = { ...picture, type: 'image/jpeg' };
    const { url } = await uploadTemporary('face', file, generateKey(picture.uri, 'face'));
    const { faceNum = 1 } = await faceDetect({ image_url: url });
    return { faceUrl: url, hasFace: Number(faceNum) !== 0 };
  } finally {
    deleteFile(photo);
  }
}
