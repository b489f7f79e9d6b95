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
  const clean = fileName(name).replace(/[#%]/g, '_'); // Android's video compressor reads the path as an address
  const wanted = new File(Paths.cache, clean);
  const copy = wanted.exists ? new File(Paths.cache, another(clean)) : wanted;
  await new File(fileAddress(source)).copy(copy).catch((error) => {
    deleteFile(copy.uri); // on a full phone a part of the file may have been written
    throw error;
  });
  return copy.uri;
}

const another = (name: string) => name.replace(/(\.[^.]*)?$/, `_${generateString(5)}$1`);
