import { getDocumentAsync } from 'expo-document-picker';
import { openOnce } from '#/utils/openOnce';

export type PickedDocument = { uri: string; name: string; type?: string; size?: number };

/**
 * Lets the user choose one document among the given MIME types; nothing when they cancel. An iPhone gives a copy, an Android the
 * user's own file. Nothing else is copied: a phone would stand still meanwhile, and keep what it needs no more.
 */
export const pickDocument = openOnce(async (type: string | string[] = '*/*'): Promise<PickedDocument | undefined> => {
  const { assets } = await getDocumentAsync({ type, copyToCacheDirectory: false, base64: false });
  const picked = assets?.[0];
  return picked && { uri: picked.uri, name: picked.name, type: picked.mimeType || undefined, size: picked.size };
});
