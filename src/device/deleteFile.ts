import { File } from 'expo-file-system';
import { fileAddress } from './fileAddress';

/** Deletes a file that the app has written for itself. One that has gone already is no matter. */
export function deleteFile(uri: string) {
  try {
    new File(fileAddress(uri)).delete();
  } catch {}
}
