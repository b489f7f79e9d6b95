import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { fileAddress } from './fileAddress';
import type { LocalPicture, PictureArea, Size } from './mediaTypes';

type Context = ReturnType<typeof ImageManipulator.manipulate>;

/** Saves a picture as a JPEG that fits into the given size. A smaller picture keeps its size. */
export async function compressionImage(
  source: string | { url: string },
  lossy = true,
  maxWidth = 2000,
  maxHeight = 2000,
): Promise<LocalPicture> {
  const address = fileAddress(typeof source === 'string' ? source : source.url);
  try {
    return await save(ImageManipulator.manipulate(address, { maxWidth, maxHeight }), lossy ? 0.9 : 1);
  } catch (cause) {
    throw new Error('图片压缩失败', { cause });
  }
}

/** Saves a part of a picture as a JPEG of exactly the given size. */
export function cropPicture(uri: string, area: PictureArea, size: Size): Promise<LocalPicture> {
  return save(ImageManipulator.manipulate(uri).crop(area).resize(size), 0.9);
}

async function save(context: Context, compress: number) {
  const image = await context.renderAsync();
  const { uri, width, height } = await image.saveAsync({ format: SaveFormat.JPEG, compress });
  // Bitmaps are large: release them at once, don't wait for the garbage collector.
  image.release();
  context.release();
  const { name, size } = new File(uri);
  return { uri, path: uri, name, size, width, height };
}
