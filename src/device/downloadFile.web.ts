import { blobAddress } from './blobAddress.web';

export async function downloadFile(address: string, name: string): Promise<string> {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`${answer.status} from ${address}`);
  return blobAddress(await answer.blob(), name);
}
