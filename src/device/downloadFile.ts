import { File, Paths } from 'expo-file-system';

/** Fetches a file from the net and answers with its local address. */
export async function downloadFile(address: string, name: string): Promise<string> {
  const encoded = address.replace(/[^!-~]+|["<>[\\\]^`{|}]/g, encodeURIComponent); // an Android refuses all else
  const file = await File.downloadFileAsync(encoded, new File(Paths.cache, name), { idempotent: true });
  return file.uri;
}
