import { getDocumentAsync } from 'expo-document-picker';
import { settings } from '#/settings';
import { openOnce } from '#/utils/openOnce';

export type PickedDocument = { uri: string; name: string; type?: string; size?: number };

/**
 * Lets the user choose one document among the given MIME types; nothing when they cancel. An iPhone gives a copy, which takes
 * no time. An Android would stand still while it copies a long recording: there it is the user's own file.
 */
export const pickDocument = openOnce(async (type: string | string[] = '*/*'): Promise<PickedDocument | undefined> => {
  const copyToCacheDirectory = settings.os !== 'android';
  const { assets } = await getDocumentAsync({ type, copyToCacheDirectory, base64: false });
  const picked = assets?.[0];
  return picked && { uri: picked.uri, name: picked.name, type: picked.mimeType || undefined, size: picked.size };
});
