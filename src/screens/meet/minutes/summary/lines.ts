/** What a line of a summary is: a heading, an item of a list, or text. */
export type Kind = `h${number}` | 'ul' | 'ol' | 'text';

/** `place`: the index of the stored line that it comes from. `number`: the number in front of an item. */
export type Line = { place?: number; kind: Kind; number?: number; text: string };

type Block = Pick<Line, 'place' | 'number'> & { name: string; next?: number };

/** The text within an inline tag, such as `<strong>`. */
type Run = { name: string; wrap: (text: string) => string; text: string };

/**
 * Splits an editor's HTML into the lines that it shows. The text of a line is in Markdown, without the sign at its start. Tags
 * that have no sign in Markdown are kept if `keeps` returns true: the editor has added the others.
 */
export function linesOf(html: string, keeps: (tag: string) => boolean): Line[] {
  const lines: Line[] = [];
  const blocks: Block[] = [];
  const runs: Run[] = [];
  let text = '';
  const say = (more: string) => {
    const run = runs.at(-1);
    if (run) run.text += more;
    else text += more;
  };
  /** Ends a line. An empty line counts only if it ends with a `<br>`. */
  const endLine = (isBreak: boolean) => {
    const whole = text + runs.reduceRight((inner, run) => wrapped({ ...run, text: run.text + inner }), '');
    text = '';
    for (const run of runs) run.text = ''; // the tag continues in the next line
    if (isBreak || whole.trim()) lines.push({ ...lookOf(blocks), text: whole.trim() });
  };

  for (const [token, slash, word = '', attributes = ''] of withWholeMarks(html).matchAll(tokens)) {
    const name = word.toLowerCase();
    if (!name) say(plain(token));
    else if (name === 'br' && attributes.includes('data-own')) say('<br>');
    else if (name === 'br') endLine(true);
    else if (name === 'img') say(keeps(token) ? token : '');
    else if (lineMakers.test(name)) {
      endLine(false);
      const start = blocks.findLastIndex((block) => block.name === name);
      if (!slash) blocks.push(blockOf(name, attributes, blocks));
      else if (start >= 0) blocks.length = start;
    } else if (!slash) runs.push({ name, wrap: wrapOf(name, token, attributes, keeps), text: '' });
    else if (runs.at(-1)?.name === name) say(wrapped(runs.pop() as Run));
  }
  endLine(false);
  return lines;
}

const tokens = /<(\/?)([a-z][a-z0-9]*)((?:"[^"]*"|[^">])*)>|[^<]+|</gi;
const lineMakers = /^(?:h[1-6]|div|p|ul|ol|li|blockquote|section|article|pre|table|tbody|thead|tr|td|th)$/;

function blockOf(name: string, attributes: string, blocks: Block[]): Block {
  const numberIn = (attribute: string) => {
    const value = attributes.match(new RegExp(`\\b${attribute}="(\\d+)"`))?.[1];
    return value === undefined ? undefined : Number(value);
  };
  if (name === 'ol') return { name, next: numberIn('start') ?? 1 };
  const list = name === 'li' ? blocks.findLast(isList) : undefined;
  const number = list?.next;
  if (list && number !== undefined) list.next = number + 1;
  return { name, place: numberIn('data-line'), number };
}

const isList = ({ name }: Block) => name === 'ul' || name === 'ol';

function lookOf(blocks: Block[]): Omit<Line, 'text'> {
  const place = blocks.findLast((block) => block.place !== undefined)?.place;
  const own = blocks.findLast(({ name }) => /^(?:li|h\d)$/.test(name));
  if (own?.name !== 'li') return { place, kind: (own?.name as Kind) ?? 'text' };
  return { place, kind: own.number === undefined ? 'ul' : 'ol', number: own.number };
}

const wrapped = ({ wrap, text }: Run) => (text.trim() ? wrap(text) : text);

const marks: Record<string, string> = { strong: '**', em: '*' };

/** Editors use two tags for the same mark (`<b>` and `<strong>`), and leave a mark in two parts where lines were joined. */
const withWholeMarks = (html: string) =>
  html
    .replace(/<(\/?)b(?=[\s>])/gi, '<$1strong')
    .replace(/<(\/?)i(?=[\s>])/gi, '<$1em')
    .replace(/<\/(strong|em)><\1\b[^>]*>/gi, '');

function wrapOf(name: string, token: string, attributes: string, keeps: (tag: string) => boolean): Run['wrap'] {
  const mark = marks[name];
  // Keeps spaces outside the marks: Markdown doesn't recognise "** bold **".
  if (mark) return (text) => text.replace(/\S(?:.*\S)?/s, (words) => mark + words + mark);
  const address = name === 'a' && attributes.match(/\bhref="([^"]*)"/)?.[1];
  if (address) return (text) => `[${text}](${plain(address)})`;
  return keeps(token) ? (text) => `${token}${text}</${name}>` : (text) => text;
}

/** Decodes the entities of a text, except where the result would be read as a tag or as another entity. */
const plain = (text: string) =>
  text
    .replace(/&nbsp;|\u00a0/g, ' ')
    .replace(/&gt;/g, '>')
    .replace(/&quot;/g, '"')
    .replace(/&lt;(?![a-z/!?])/gi, '<')
    .replace(/&amp;(?!#?\w+;)/g, '&');
