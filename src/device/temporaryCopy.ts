import { File, Paths } from 'expo-file-system';
import { fileName } from '#/utils/fileName';
import { generateString } from '#/utils/text';
import { deleteFile } from './deleteFile';
import { fileAddress } from './fileAddress';

/**
 * Copies a picked file under the given name into the cache, where the app may read and change it. The system clears the cache
 * by itself. An earlier copy is never overwritten, because it may still be uploading.
 */
export async function temporaryCopy(source: string, name: string): Promise<string> {
  // Workaround: on Android, react-native-compressor reads the path as an address, in which these characters have a meaning. Remove
  // it when its `VideoCompressorClass` no longer calls `Uri.parse` with the path.
  const safeName = fileName(name).replace(/[#%]/g, '_');
  const target = new File(Paths.cache, safeName);
  const copy = target.exists ? new File(Paths.cache, withSuffix(safeName)) : target;
  await new File(fileAddress(source)).copy(copy).catch((error) => {
    deleteFile(copy.uri); // on a full phone a part of the file may have been written
    throw error;
  });
  return copy.uri;
}

const withSuffix = (name: string) => name.replace(/(\.[^.]*)?$/, `_${generateString(5)}$1`);
