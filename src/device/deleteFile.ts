import { File } from 'expo-file-system';
import { fileAddress } from './fileAddress';

/** Deletes a file that the app has written for itself, never one of the user's. One that has gone already is no matter. */
export function deleteFile(uri: string) {
  if (uri === '') return; // there never was one, and no address is the root of all files
  if (uri.startsWith('content:')) return; // it belongs to another app, and Android would let us
  try {
    new File(fileAddress(uri)).delete();
  } catch {}
}
