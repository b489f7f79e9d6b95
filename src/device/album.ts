import { File, Paths } from 'expo-file-system';
import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { deleteFile } from './deleteFile';
import { compressionImage } from './picture';

/** No picture is larger, in pixels. */
const WHOLE = 20_000;

/** Writes down a picture that came within an answer, and returns its local address. */
export async function writePicture(base64: string, name: string): Promise<string> {
  const file = new File(Paths.cache, name);
  await file.write(base64, { encoding: 'base64' });
  return file.uri;
}

/** Moves a picture that the app holds into the phone's photo album. */
export async function saveToAlbum(uri: string): Promise<void> {
  // Newer Androids let an app add its pictures without asking, and then nobody is asked here.
  const { granted } = await requestPermissionsAsync(true);
  try {
    await Asset.create(uri);
  } catch (error) {
    if (!granted) throw new Error('请在系统设置中允许访问相册');
    await saveAnew(uri).catch(() => {
      throw error;
    });
  } finally {
    deleteFile(uri);
  }
}

/** An iPhone's album refuses a WebP, and whatever isn't what its name says. */
async function saveAnew(uri: string) {
  const picture = await compressionImage(uri, false, WHOLE, WHOLE);
  await Asset.create(picture.uri).finally(() => deleteFile(picture.uri));
}
