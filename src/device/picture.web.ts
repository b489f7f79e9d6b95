import { blobAddress } from './blobAddress.web';
import type { LocalPicture, PictureArea, Size } from './mediaTypes';

export async function compressionImage(
  source: string | { url: string },
  lossy = true,
  maxWidth = 2000,
  maxHeight = 2000,
): Promise<LocalPicture> {
  try {
    const picture = await open(typeof source === 'string' ? source : source.url);
    const { width, height } = picture;
    const scale = Math.min(1, maxWidth / width, maxHeight / height);
    const size = { width: Math.round(width * scale), height: Math.round(height * scale) };
    return await draw(picture, { originX: 0, originY: 0, width, height }, size, lossy ? 0.9 : 1);
  } catch (cause) {
    throw new Error('图片压缩失败', { cause });
  }
}

export async function cropPicture(uri: string, area: PictureArea, size: Size): Promise<LocalPicture> {
  return draw(await open(uri), area, size, 0.9);
}

const open = async (address: string) => createImageBitmap(await (await fetch(address)).blob());

async function draw(picture: ImageBitmap, area: PictureArea, { width, height }: Size, quality: number) {
  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext('2d');
  if (!context) throw new Error('No canvas');
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, area.originX, area.originY, area.width, area.height, 0, 0, width, height);
  picture.close();
  const blob = await canvas.convertToBlob({ type: 'image/jpeg', quality });
  const uri = blobAddress(blob, 'image.jpeg');
  return { uri, path: uri, name: 'image.jpeg', size: blob.size, width, height };
}
