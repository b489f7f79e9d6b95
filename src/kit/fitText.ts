/**
 * Shortens the text of a field after a change that exceeds its limit: only the new part is cut, never the text that was there
 * before. Lengths count UTF-16 units, as the systems do.
 */
export function fitText(before: string, after: string, limit: number) {
  const { start, end } = inserted(before, after);
  const room = Math.max(end - start - (after.length - limit), 0);
  const kept = after.slice(start, start + room);
  // Half an emoji is left out, too.
  return after.slice(0, start) + kept.replace(/[\uD800-\uDBFF]$/, '') + after.slice(end);
}

/**
 * Whether a change added pinyin letters that a Chinese keyboard may still turn into characters. Before them there may be
 * characters that have been chosen already. An iPhone shows the letters in the field: a limit that counts them would refuse the
 * last character.
 */
export function isPinyin(before: string, after: string) {
  const { start, end } = inserted(before, after);
  return /^[\u2E80-\uFFFF]*[a-z' \u2006]+$/i.test(after.slice(start, end));
}

/** The part of `after` that is new. */
function inserted(before: string, after: string) {
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && before[start] === after[start]) start++;
  let tail = 0;
  while (tail < shorter - start && before.at(-1 - tail) === after.at(-1 - tail)) tail++;
  return { start, end: after.length - tail };
}
