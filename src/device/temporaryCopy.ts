import { File, Paths } from 'expo-file-system';
import { fileName } from '#/utils/fileName';
import { generateString } from '#/utils/text';
import { deleteFile } from './deleteFile';
import { fileAddress } from './fileAddress';

/**
 * Copies a picked file under the given name to where the app may read and change it. The phone clears that folder by
 * itself. A copy never takes the place of an earlier one, which may still be on its way.
 */
export async function temporaryCopy(source: string, name: string): Promise<string> {
  const clean = fileName(name).replace(/[#%]/g, '_'); // an Android's compressor reads the path as an address
  const wanted = new File(Paths.cache, clean);
  const copy = wanted.exists ? new File(Paths.cache, another(clean)) : wanted;
  await new File(fileAddress(source)).copy(copy).catch((error) => {
    deleteFile(copy.uri); // on a full phone a part of it may be there
    throw error;
  });
  return copy.uri;
}

const another = (name: string) => name.replace(/(\.[^.]*)?$/, `_${generateString(5)}$1`);
