/** How many characters are kept before the keyword: further into a long title, it would be cut off. */
const MAX_BEFORE = 30;

/** Splits a title at the keyword. Every second part is the keyword, spelt as in the title. */
export function splitAtKeyword(title?: string, keyword?: string) {
  if (!title || !keyword) return [title];
  const pattern = keyword.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
  const start = title.search(new RegExp(pattern, 'i')) - MAX_BEFORE;
  return title.slice(Math.max(start, 0)).split(new RegExp(`(${pattern})`, 'gi'));
}
