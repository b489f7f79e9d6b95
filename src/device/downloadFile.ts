import { File, Paths } from 'expo-file-system';

/** Fetches a file from the net and returns its local address. */
export async function downloadFile(address: string, name: string): Promise<string> {
  // Workaround: on Android, expo-file-system refuses an address with characters that aren't encoded. What is encoded already
  // stays as it is. Remove it when `downloadFileAsync` no longer takes a `java.net.URI`.
  const encoded = address.replace(/[^!-~]+|["<>[\\\]^`{|}]|%(?![\da-fA-F]{2})/g, encodeURIComponent);
  const file = await File.downloadFileAsync(encoded, new File(Paths.cache, name), { idempotent: true });
  return file.uri;
}
