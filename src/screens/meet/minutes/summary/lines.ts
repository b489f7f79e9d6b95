/** What a line of a summary is: a heading, an item of a list, or text. */
export type Kind = `h${number}` | 'ul' | 'ol' | 'text';

/** `index`: the stored line that it comes from, counted from 0. `number`: the number in front of an item. */
export type Line = { index?: number; kind: Kind; number?: number; text: string };

type Block = Pick<Line, 'index' | 'number'> & { name: string; next?: number };

/** An inline tag, such as `<strong>`, with the text that it contains. */
type InlineTag = { name: string; wrap: (text: string) => string; text: string };

/**
 * Splits an editor's HTML into the lines that it shows. The text of a line is in Markdown, without the sign at its start. Tags
 * that have no sign in Markdown are kept if `isOriginal` returns true: the editor has added the others.
 */
export function linesOf(html: string, isOriginal: (tag: string) => boolean): Line[] {
  const lines: Line[] = [];
  const blocks: Block[] = [];
  const openTags: InlineTag[] = [];
  let text = '';
  const addText = (part: string) => {
    const tag = openTags.at(-1);
    if (tag) tag.text += part;
    else text += part;
  };
  /** Ends a line. An empty line counts only if it ends with a `<br>`. */
  const endLine = (isBreak: boolean) => {
    const lineText = text + openTags.reduceRight((inner, tag) => wrapped({ ...tag, text: tag.text + inner }), '');
    text = '';
    for (const tag of openTags) tag.text = ''; // the tag continues in the next line
    if (isBreak || lineText.trim()) lines.push({ ...lineInfoOf(blocks), text: lineText.trim() });
  };

  for (const [token, slash, tagName = '', attributes = ''] of withMergedMarks(html).matchAll(tokens)) {
    const name = tagName.toLowerCase();
    if (!name) addText(decode(token));
    else if (name === 'br' && attributes.includes('data-own')) addText('<br>');
    else if (name === 'br') endLine(true);
    else if (name === 'img') addText(isOriginal(token) ? token : '');
    else if (lineTags.test(name)) {
      endLine(false);
      const start = blocks.findLastIndex((block) => block.name === name);
      if (!slash) blocks.push(blockOf(name, attributes, blocks));
      else if (start >= 0) blocks.length = start;
    } else if (!slash) openTags.push({ name, wrap: wrapOf(name, token, attributes, isOriginal), text: '' });
    else if (openTags.at(-1)?.name === name) addText(wrapped(openTags.pop() as InlineTag));
  }
  endLine(false);
  return lines;
}

const tokens = /<(\/?)([a-z][a-z0-9]*)((?:"[^"]*"|[^">])*)>|[^<]+|</gi;
const lineTags = /^(?:h[1-6]|div|p|ul|ol|li|blockquote|section|article|pre|table|tbody|thead|tr|td|th)$/;

function blockOf(name: string, attributes: string, blocks: Block[]): Block {
  const numberIn = (attribute: string) => {
    const value = attributes.match(new RegExp(`\\b${attribute}="(\\d+)"`))?.[1];
    return value === undefined ? undefined : Number(value);
  };
  if (name === 'ol') return { name, next: numberIn('start') ?? 1 };
  const list = name === 'li' ? blocks.findLast(isList) : undefined;
  const number = list?.next;
  if (list && number !== undefined) list.next = number + 1;
  return { name, index: numberIn('data-line'), number };
}

const isList = ({ name }: Block) => name === 'ul' || name === 'ol';

function lineInfoOf(blocks: Block[]): Omit<Line, 'text'> {
  const index = blocks.findLast((block) => block.index !== undefined)?.index;
  const block = blocks.findLast(({ name }) => /^(?:li|h\d)$/.test(name));
  if (block?.name !== 'li') return { index, kind: (block?.name as Kind) ?? 'text' };
  return { index, kind: block.number === undefined ? 'ul' : 'ol', number: block.number };
}

const wrapped = ({ wrap, text }: InlineTag) => (text.trim() ? wrap(text) : text);

const marks: Record<string, string> = { strong: '**', em: '*' };

/** Editors use two tags for the same mark (`<b>` and `<strong>`), and leave a mark in two parts where lines were joined. */
const withMergedMarks = (html: string) =>
  html
    .replace(/<(\/?)b(?=[\s>])/gi, '<$1strong')
    .replace(/<(\/?)i(?=[\s>])/gi, '<$1em')
    .replace(/<\/(strong|em)><\1\b[^>]*>/gi, '');

function wrapOf(
  name: string,
  token: string,
  attributes: string,
  isOriginal: (tag: string) => boolean,
): InlineTag['wrap'] {
  const mark = marks[name];
  // Keeps spaces outside the marks: Markdown doesn't recognise "** bold **".
  if (mark) return (text) => text.replace(/\S(?:.*\S)?/s, (trimmed) => mark + trimmed + mark);
  const address = name === 'a' && attributes.match(/\bhref="([^"]*)"/)?.[1];
  if (address) return (text) => `[${text}](${decode(address)})`;
  return isOriginal(token) ? (text) => `${token}${text}</${name}>` : (text) => text;
}

/** Decodes the entities of a text, except where the result would be read as a tag or as another entity. */
const decode = (text: string) =>
  text
    .replace(/&nbsp;|\u00a0/g, ' ')
    .replace(/&gt;/g, '>')
    .replace(/&quot;/g, '"')
    .replace(/&lt;(?![a-z/!?])/gi, '<')
    .replace(/&amp;(?!#?\w+;)/g, '&');
