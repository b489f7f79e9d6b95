/** Turns any text into a safe file name: it can't lead to another folder, isn't hidden or empty, and keeps its extension. */
export function fileName(text: string) {
  const clean = text
    .replace(/[\p{Cc}\p{Cf}]/gu, '')
    // Workaround: brackets are replaced because expo-file-system refuses them on Android. Remove it when its `JavaFile` no longer
    // uses `java.net.URI`.
    .replace(/[\\/:*?"<>|[\]]/g, '_')
    .trim();
  const extension = /\.[a-z\d]{1,9}$/i.exec(clean)?.[0] ?? '';
  const name = clean.slice(0, clean.length - extension.length).replace(/^[. ]+|[. ]+$/g, '');
  // File systems allow 255 bytes, and a character has up to four.
  return ([...name].slice(0, 60).join('') || 'file') + extension;
}
