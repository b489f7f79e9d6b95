import type { UploadedFile } from '#/components/media/upload/uploadFile';
import type { NewMaterial } from '#/screens/meet/requests/meetings';
import { extensionOf, fileIconFilter } from '#/utils/fileIcons';

const types = { image: 1, video: 2, audio: 3 };

/**
 * Converts an uploaded file to a material of a meeting. Its type comes from the MIME type, or else from the URL's extension.
 */
export function materialOf(file: UploadedFile): NewMaterial {
  const { type: kind } = fileIconFilter(extensionOf(file.url));
  const [, mediaType = kind] = file.type?.match(/(audio|video|image)/) ?? [];
  return { name: file.name, url: file.url, type: types[mediaType as keyof typeof types] ?? 4 };
}
