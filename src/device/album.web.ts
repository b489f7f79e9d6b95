import { blobAddress } from './blobAddress.web';

export async function downloadPicture(address: string, name: string): Promise<string> {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`${answer.status} from ${address}`);
  return blobAddress(await answer.blob(), name);
}

export const writePicture = (base64: string, name: string) => downloadPicture(`data:image/png;base64,${base64}`, name);

/** A browser has no album: the picture becomes a download. */
export async function saveToAlbum(uri: string): Promise<void> {
  const [address = '', name = ''] = uri.split('#');
  const link = document.createElement('a');
  link.href = address;
  link.download = decodeURIComponent(name);
  link.click();
}
