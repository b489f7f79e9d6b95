import { File } from 'expo-file-system';
import { fileAddress } from './fileAddress';

/** Deletes a file that the app has written itself, never one of the user's. Does nothing if the file is gone already. */
export function deleteFile(uri: string) {
  if (uri === '') return; // there is no file, and an empty address would mean the root folder
  if (uri.startsWith('content:')) return; // the file belongs to another app, but Android would let us delete it
  try {
    new File(fileAddress(uri)).delete();
  } catch {}
}
