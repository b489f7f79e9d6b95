import { File, UploadType } from 'expo-file-system';
import { fileAddress } from './fileAddress';
import { watchProgress } from './watchProgress';

/**
 * Uploads a file by PUT, directly from the disk, and returns the HTTP status. An iPhone sends pictures only while the app is
 * open. Other files are also sent while the phone is locked; without a connection that would wait for days, so `watchProgress`
 * ends it.
 */
export async function putFile(
  uri: string,
  address: string,
  type: string,
  onProgress: (sent: number, total: number) => void,
): Promise<number> {
  const controller = new AbortController();
  const watch = watchProgress(() => controller.abort());
  try {
    const { status } = await new File(fileAddress(uri)).upload(address, {
      httpMethod: 'PUT',
      uploadType: UploadType.BINARY_CONTENT,
      headers: { 'Content-Type': type },
      sessionType: type.startsWith('image/') ? 'foreground' : 'background',
      signal: controller.signal,
      onProgress({ bytesSent, totalBytes }) {
        watch.reportProgress();
        onProgress(bytesSent, totalBytes);
      },
    });
    return status;
  } finally {
    watch.end();
  }
}
