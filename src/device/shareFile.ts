import { Directory, File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';

/**
 * Opens the phone's share sheet with a file that was written only to be shared. The other app may read the file after the sheet
 * has closed, so it is deleted when the next file is shared.
 */
export async function shareFile(uri: string): Promise<void> {
  const folder = new Directory(Paths.cache, 'shared');
  if (folder.exists) folder.delete();
  folder.create();
  const file = new File(uri);
  await file.move(folder);
  await shareAsync(file.uri);
}
