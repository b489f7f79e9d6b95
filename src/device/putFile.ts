import { File, UploadType } from 'expo-file-system';
import { fileAddress } from './fileAddress';
import { watchProgress } from './watchProgress';

/**
 * Sends a file as the body of a PUT, straight from where it lies, and returns the status. An iPhone sends a picture
 * while the app is open; all else goes on while the phone is locked, and would wait for a connection for days.
 */
export async function putFile(
  uri: string,
  address: string,
  type: string,
  onProgress: (sent: number, total: number) => void,
): Promise<number> {
  const stop = new AbortController();
  const progress = watchProgress(() => stop.abort());
  try {
    const { status } = await new File(fileAddress(uri)).upload(address, {
      httpMethod: 'PUT',
      uploadType: UploadType.BINARY_CONTENT,
      headers: { 'Content-Type': type },
      sessionType: type.startsWith('image/') ? 'foreground' : 'background',
      signal: stop.signal,
      onProgress({ bytesSent, totalBytes }) {
        progress.moved();
        onProgress(bytesSent, totalBytes);
      },
    });
    return status;
  } finally {
    progress.end();
  }
}
