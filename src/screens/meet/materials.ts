import type { UploadedFile } from '#/components/media/upload/uploadFile';
import type { NewMaterial } from '#/screens/meet/requests/meetings';
import { extensionOf, fileIconFilter } from '#/utils/fileIcons';

const types = { image: 1, video: 2, audio: 3 };

/** An uploaded file as a material of a meeting. Its kind is in its MIME type, else in how its address ends. */
export function materialOf(file: UploadedFile): NewMaterial {
  const { type: kind } = fileIconFilter(extensionOf(file.url));
  const [, word = kind] = file.type?.match(/(audio|video|image)/) ?? [];
  return { name: file.name, url: file.url, type: types[word as keyof typeof types] ?? 4 };
}
