import { File, Paths } from 'expo-file-system';
import { Asset, requestPermissionsAsync } from 'expo-media-library';

/** Writes down a picture that came within an answer, and answers with its local address. */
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
    throw granted ? error : new Error('请在系统设置中允许访问相册');
  } finally {
    new File(uri).delete();
  }
}
