import { Directory, File, Paths } from 'expo-file-system';

/** The cache folders of the pickers, the camera, the recorder, the printer and `shareFile`. */
const folders = [
  'shared',
  'ImagePicker',
  'ImageManipulator',
  'DocumentPicker',
  'Camera',
  'Audio',
  'ExpoAudio',
  'Print',
];

/** The PDF viewer caches each file under a hash of its address. */
const SHOWN_PDF = /^[\da-f]{40}\.pdf/;

/** Deletes the files that the screens have left in the phone's cache, but not the host's files. */
export function clearFileCache() {
  for (const entry of new Directory(Paths.cache).list())
    if (entry instanceof File ? SHOWN_PDF.test(entry.name) : folders.includes(entry.name)) entry.delete();
}
