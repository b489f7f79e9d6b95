import { cleanHtml } from '#/utils/cleanHtml';
import { type Line, linesOf } from './lines';

/**
 * Converts a summary to HTML, with one element for each line. Its tags can only format text, and its links only lead to the
 * web.
 */
export function markdownToHtml(markdown?: string) {
  if (!markdown) return '';
  let list = '';
  const parts = markdown.split('\n').map((source, index) => {
    const { kind, prefix, text } = read(source);
    const isItem = kind === 'ul' || kind === 'ol';
    const end = list && kind !== list ? `</${list}>` : '';
    const start =
      isItem && kind !== list ? `<${kind}${kind === 'ol' ? ` start="${Number.parseInt(prefix, 10)}"` : ''}>` : '';
    list = isItem ? kind : '';
    const tag = isItem ? 'li' : kind === 'text' ? 'div' : kind;
    const depth = isItem ? ` style="margin-left:${Math.min(prefix.search(/\S/), 8) / 2}em"` : '';
    return `${end}${start}<${tag} data-line="${index}"${depth}>${content(text)}</${tag}>`;
  });
  return parts.join('') + (list && `</${list}>`);
}

/**
 * Converts an edited summary back to Markdown. A line that wasn't edited stays exactly as it was stored; in the others only the
 * changed words are replaced. `initialHtml`: the HTML before the editing, as the editor itself writes it.
 */
export function htmlToMarkdown(html: string, stored = '', initialHtml = markdownToHtml(stored)) {
  const sources = stored.split('\n');
  const isOriginal = (tag: string) => initialHtml.includes(tag);
  const initialLines = new Map(linesOf(initialHtml, isOriginal).map((line) => [line.index, line]));
  const write = (line: Line) => {
    const source = sources[line.index ?? -1] ?? '';
    const before = initialLines.get(line.index);
    initialLines.delete(line.index); // another line with the same `index` was split off from this one
    const { prefix, text, suffix } = read(source);
    const hasSamePrefix = line.kind === before?.kind && line.number === before.number;
    if (hasSamePrefix && line.text === before.text) return source;
    if (!line.text) return ''; // an item or a heading whose words were deleted
    if (!before) return prefixOf(line, source) + line.text;
    return (hasSamePrefix ? prefix : prefixOf(line, source)) + corrected(text, before.text, line.text) + suffix;
  };
  return linesOf(html, isOriginal).map(write).join('\n');
}

/**
 * Splits a stored line into its prefix (spaces and sign), its text, and the spaces at its end. Tags that would split the line
 * are removed.
 */
function read(source: string): Pick<Line, 'kind' | 'text'> & { prefix: string; suffix: string } {
  const [, prefix = '', sign = '', text = '', suffix = ''] =
    source.replace(blockTags, '').match(/^(\s*(?:(#{1,6}|[-*]|\d+\.)\s+)?)(.*?)(\s*)$/s) ?? [];
  return { kind: kindOf(sign), prefix, text, suffix };
}

const kindOf = (sign: string) => {
  if (!sign) return 'text';
  return sign.startsWith('#') ? (`h${sign.length}` as const) : /\d/.test(sign) ? 'ol' : 'ul';
};

const blockTags = /<\/?(?:h[1-6]|div|p|ul|ol|li|blockquote|section|article|pre|table|tbody|thead|tr|td|th)\b[^>]*>/gi;

/** The prefix of a line that is new or has changed its kind. It is that of `source`, if both are list items of one kind. */
function prefixOf({ kind, number }: Line, source: string) {
  const stored = read(source);
  const prefix = stored.kind === kind ? stored.prefix : '- ';
  if (kind === 'text') return '';
  if (kind === 'ul') return prefix;
  if (kind === 'ol') return stored.kind === kind ? prefix.replace(/\d+/, String(number)) : `${number}. `;
  return `${'#'.repeat(Number(kind.slice(1)))} `;
}

/** Replaces only the changed words of a stored text. The editor has shown it as `before`, and returned `after`. */
function corrected(text: string, before: string, after: string) {
  if (text === before) return after;
  const maxLength = Math.min(before.length, after.length);
  let start = 0;
  while (start < maxLength && before[start] === after[start]) start++;
  let end = 0;
  while (end < maxLength - start && before.at(-1 - end) === after.at(-1 - end)) end++;
  // Adds more and more of the neighbouring text, until the old text is found exactly once.
  for (let context = 0; context < before.length; context++) {
    for (const [left, right] of [
      [context, context],
      [context, 0],
      [0, context],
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
