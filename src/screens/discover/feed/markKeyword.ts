/** A word that stands deep in a long title comes into sight: so much of the text before it is shown. */
const BEFORE = 30;

/** A title in parts, of which every second one is the keyword as the title spells it. */
export function markKeyword(title?: string, keyword?: string) {
  if (!title || !keyword) return [title];
  const pattern = keyword.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
  const start = title.search(new RegExp(pattern, 'i')) - BEFORE;
  return title.slice(Math.max(start, 0)).split(new RegExp(`(${pattern})`, 'gi'));
}
