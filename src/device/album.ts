import { File, Paths } from 'expo-file-system';
import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { deleteFile } from './deleteFile';
import { compressionImage } from './picture';

/** In pixels, larger than any picture: a picture keeps its size. */
const NO_LIMIT = 20_000;

/** Saves a picture that came as base64 in a response, and returns its local address. */
export async function writePicture(base64: string, name: string): Promise<string> {
  const file = new File(Paths.cache, name);
  await file.write(base64, { encoding: 'base64' });
  return file.uri;
}

/** Moves a picture from the app's own files into the phone's photo album. */
export async function saveToAlbum(uri: string): Promise<void> {
  // Newer versions of Android need no permission to add a picture, and don't ask the user.
  const { granted } = await requestPermissionsAsync(true);
  try {
    await Asset.create(uri);
  } catch (error) {
    if (!granted) throw new Error('请在系统设置中允许访问相册');
    await saveAsJpeg(uri).catch(() => {
      throw error;
    });
  } finally {
    deleteFile(uri);
  }
}

/**
 * Workaround: an iPhone's album refuses WebP, and files whose extension doesn't match their content, so the picture is saved as a
 * new JPEG. Remove it when iPhones that refuse them aren't supported any more.
 */
async function saveAsJpeg(uri: string) {
  const picture = await compressionImage(uri, false, NO_LIMIT, NO_LIMIT);
  await Asset.create(picture.uri).finally(() => deleteFile(picture.uri));
}
