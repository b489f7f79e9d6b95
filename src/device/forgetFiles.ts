import { Directory, File, Paths } from 'expo-file-system';

/** Where pickers, camera, recorder and printer put what they make, and `shareFile` what was shared last. */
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

/** The viewer keeps each PDF that it has shown, by a hash of its address. */
const SHOWN_PDF = /^[\da-f]{40}\.pdf/;

/** Deletes the files that the screens have left in the phone's cache. The host's stay. */
export function forgetFiles() {
  for (const entry of new Directory(Paths.cache).list())
    if (entry instanceof File ? SHOWN_PDF.test(entry.name) : folders.includes(entry.name)) entry.delete();
}
