/** Makes any text one safe file name: no way into another folder, nothing hidden, never empty, its extension kept. */
export function fileName(text: string) {
  const clean = text
    .replace(/[\p{Cc}\p{Cf}]/gu, '')
    .replace(/[\\/:*?"<>|[\]]/g, '_') // phones take no address with a bracket
    .trim();
  const extension = /\.[a-z\d]{1,9}$/i.exec(clean)?.[0] ?? '';
  const name = clean.slice(0, clean.length - extension.length).replace(/^[. ]+|[. ]+$/g, '');
  // File systems take 255 bytes, and a character has up to four.
  return ([...name].slice(0, 60).join('') || 'file') + extension;
}
