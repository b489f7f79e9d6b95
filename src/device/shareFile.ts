import { Directory, File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';

/**
 * Opens the phone's share sheet with a file that the app has written for this alone. Whoever takes it may read it after the
 * sheet has closed: it is deleted when the next one is shared.
 */
export async function shareFile(uri: string): Promise<void> {
  const folder = new Directory(Paths.cache, 'shared');
  if (folder.exists) folder.delete();
  folder.create();
  const file = new File(uri);
  await file.move(folder);
  await shareAsync(file.uri);
}
