import { File, Paths } from 'expo-file-system';

/** Fetches a file from the net and answers with its local address. */
export async function downloadFile(address: string, name: string): Promise<string> {
  const file = await File.downloadFileAsync(address, new File(Paths.cache, name), { idempotent: true });
  return file.uri;
}
