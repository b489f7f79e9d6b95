import { cleanHtml } from '#/utils/cleanHtml';
import { type Line, linesOf } from './lines';

/**
 * Converts a summary to HTML, with one element for each line. Its tags can only format text, and its links only lead to the
 * web.
 */
export function markdownToHtml(markdown?: string) {
  if (!markdown) return '';
  let list = '';
  const parts = markdown.split('\n').map((source, place) => {
    const { kind, begin, text } = read(source);
    const isItem = kind === 'ul' || kind === 'ol';
    const end = list && kind !== list ? `</${list}>` : '';
    const start =
      isItem && kind !== list ? `<${kind}${kind === 'ol' ? ` start="${Number.parseInt(begin, 10)}"` : ''}>` : '';
    list = isItem ? kind : '';
    const tag = isItem ? 'li' : kind === 'text' ? 'div' : kind;
    const depth = isItem ? ` style="margin-left:${Math.min(begin.search(/\S/), 8) / 2}em"` : '';
    return `${end}${start}<${tag} data-line="${place}"${depth}>${content(text)}</${tag}>`;
  });
  return parts.join('') + (list && `</${list}>`);
}

/**
 * Converts an edited summary back to Markdown. A line that wasn't edited stays exactly as it was stored; in the others only the
 * changed words are replaced. `first`: the HTML before the editing, as the editor itself writes it.
 */
export function htmlToMarkdown(html: string, stored = '', first = markdownToHtml(stored)) {
  const sources = stored.split('\n');
  const keeps = (tag: string) => first.includes(tag);
  const untouched = new Map(linesOf(first, keeps).map((line) => [line.place, line]));
  const write = (line: Line) => {
    const source = sources[line.place ?? -1] ?? '';
    const was = untouched.get(line.place);
    untouched.delete(line.place); // another line with the same `place` was split off from this one
    const { begin, text, end } = read(source);
    const isBegunAlike = line.kind === was?.kind && line.number === was.number;
    if (isBegunAlike && line.text === was.text) return source;
    if (!line.text) return ''; // an item or a heading whose words were deleted
    if (!was) return beginOf(line, source) + line.text;
    return (isBegunAlike ? begin : beginOf(line, source)) + corrected(text, was.text, line.text) + end;
  };
  return linesOf(html, keeps).map(write).join('\n');
}

/**
 * Splits a stored line into its start (spaces and sign), its text, and the spaces at its end. Tags that would split the line
 * are removed.
 */
function read(source: string): Pick<Line, 'kind' | 'text'> & { begin: string; end: string } {
  const [, begin = '', sign = '', text = '', end = ''] =
    source.replace(blockTags, '').match(/^(\s*(?:(#{1,6}|[-*]|\d+\.)\s+)?)(.*?)(\s*)$/s) ?? [];
  return { kind: kindOf(sign), begin, text, end };
}

const kindOf = (sign: string) => {
  if (!sign) return 'text';
  return sign.startsWith('#') ? (`h${sign.length}` as const) : /\d/.test(sign) ? 'ol' : 'ul';
};

const blockTags = /<\/?(?:h[1-6]|div|p|ul|ol|li|blockquote|section|article|pre|table|tbody|thead|tr|td|th)\b[^>]*>/gi;

/** The start of a line that is new or has changed its kind. A list item starts like `source`, if both are of one kind. */
function beginOf({ kind, number }: Line, source: string) {
  const like = read(source);
  const begin = like.kind === kind ? like.begin : '- ';
  if (kind === 'text') return '';
  if (kind === 'ul') return begin;
  if (kind === 'ol') return like.kind === kind ? begin.replace(/\d+/, String(number)) : `${number}. `;
  return `${'#'.repeat(Number(kind.slice(1)))} `;
}

/** Replaces only the changed words of a stored text. The editor has shown it as `before`, and returned `after`. */
function corrected(text: string, before: string, after: string) {
  if (text === before) return after;
  const least = Math.min(before.length, after.length);
  let start = 0;
  while (start < least && before[start] === after[start]) start++;
  let end = 0;
  while (end < least - start && before.at(-1 - end) === after.at(-1 - end)) end++;
  // Adds more and more of the neighbouring text, until the old words are found exactly once.
  for (let room = 0; room < before.length; room++) {
    for (const [left, right] of [
      [room, room],
      [room, 0],
      [0, room],
    ] as const) {
      const from = Math.max(start - left, 0);
      const rest = Math.max(end - right, 0);
      const old = before.slice(from, before.length - rest);
      if (old && isOnceIn(text, old)) return text.replace(old, () => after.slice(from, after.length - rest));
    }
  }
  return after;
}

const isOnceIn = (text: string, part: string) => text.includes(part) && text.indexOf(part) === text.lastIndexOf(part);

/** The HTML of a line's text. Its own line breaks are marked, because they don't start a new line of the summary. */
const content = (text: string) =>
  String(cleanHtml(inline(text)))
    .replace(/<br\b[^>]*>/gi, '<br data-own="">')
    .trim() || '<br>';

const signs =
  /\[([^\]]+)\]\((https?:\/\/[^\s()"<>]+)\)|\*\*(?=\S)(.+?)(?<=\S)\*\*(?!\*)|\*(?=[^\s*])(.+?)(?<=\S)\*(?!\*)/g;

/** Converts the Markdown signs within a line. The text may contain tags, which are cleaned afterwards. */
const inline = (text: string): string =>
  text
    .replace(/&(?!#?\w+;)/g, '&amp;')
    .replace(signs, (_, label?: string, address?: string, strong?: string, em?: string) => {
      if (label) return `<a href="${address}">${inline(label)}</a>`;
      return strong ? `<strong>${inline(strong)}</strong>` : `<em>${inline(em ?? '')}</em>`;
    });
