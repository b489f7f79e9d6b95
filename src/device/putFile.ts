import { File, UploadType } from 'expo-file-system';
import { fileAddress } from './fileAddress';

/** Sends a file as the body of a PUT, straight from where it lies, and answers with the status. */
export async function putFile(
  uri: string,
  address: string,
  type: string,
  onProgress: (sent: number, total: number) => void,
): Promise<number> {
  const { status } = await new File(fileAddress(uri)).upload(address, {
    httpMethod: 'PUT',
    uploadType: UploadType.BINARY_CONTENT,
    headers: { 'Content-Type': type },
    onProgress: ({ bytesSent, totalBytes }) => onProgress(bytesSent, totalBytes),
  });
  return status;
}
