import { getDocumentAsync } from 'expo-document-picker';
import { openOnce } from '#/utils/openOnce';

export type PickedDocument = { uri: string; name: string; type?: string; size?: number };

/**
 * Lets the user choose one document of the given MIME types. Returns undefined if they cancel. An iPhone returns a copy,
 * Android the user's own file: copying a large one would block the app, and leave the copy in the cache.
 */
export const pickDocument = openOnce(async (type: string | string[] = '*/*'): Promise<PickedDocument | undefined> => {
  const { assets } = await getDocumentAsync({ type, copyToCacheDirectory: false, base64: false });
  const picked = assets?.[0];
  return picked && { uri: picked.uri, name: picked.name, type: picked.mimeType || undefined, size: picked.size };
});
