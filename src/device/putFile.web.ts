import axios from 'axios';

export async function putFile(
  uri: string,
  address: string,
  type: string,
  onProgress: (sent: number, total: number) => void,
): Promise<number> {
  const blob = await (await fetch(uri)).blob();
  const { status } = await axios.put(address, blob, {
    headers: { 'Content-Type': type },
    onUploadProgress: ({ loaded }) => onProgress(loaded, blob.size),
    validateStatus: () => true,
  });
  return status;
}
