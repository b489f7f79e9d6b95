import { File, UploadType } from 'expo-file-system';
import { fileAddress } from './fileAddress';

/** How often an upload is looked at, in ms, and how many looks it may stand still. */
const GLANCE = 5000;
const PATIENCE = 12;

/**
 * Sends a file as the body of a PUT, straight from where it lies, and answers with the status. An iPhone sends a picture
 * while the app is open; all else goes on while the phone is locked, and would wait for a connection for days.
 */
export async function putFile(
  uri: string,
  address: string,
  type: string,
  onProgress: (sent: number, total: number) => void,
): Promise<number> {
  const stop = new AbortController();
  let still = 0; // looks, not time: a locked phone takes none, and hears of its progress later
  const glances = setInterval(() => {
    still += 1;
    if (still > PATIENCE) stop.abort();
  }, GLANCE);
  try {
    const { status } = await new File(fileAddress(uri)).upload(address, {
      httpMethod: 'PUT',
      uploadType: UploadType.BINARY_CONTENT,
      headers: { 'Content-Type': type },
      sessionType: type.startsWith('image/') ? 'foreground' : 'background',
      signal: stop.signal,
      onProgress({ bytesSent, totalBytes }) {
        still = 0;
        onProgress(bytesSent, totalBytes);
      },
    });
    return status;
  } finally {
    clearInterval(glances);
  }
}
