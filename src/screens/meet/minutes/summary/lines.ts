/** What a line of a summary is: a heading, an item of a list, or text. */
export type Kind = `h${number}` | 'ul' | 'ol' | 'text';

/** `place`: the stored line that it was made of. `number`: what is shown before an item. */
export type Line = { place?: number; kind: Kind; number?: number; text: string };

type Block = Pick<Line, 'place' | 'number'> & { name: string; next?: number };

/** What stands between an inner tag and its end. */
type Run = { name: string; wrap: (text: string) => string; text: string };

/**
 * The lines that an editor's HTML shows, each in Markdown but for its beginning. Tags that Markdown has no sign for stay
 * where `keeps` says so: the others are the editor's own doing.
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
  /** Ends a line that holds something, or any line where a break stands. */
  const endLine = (isBreak: boolean) => {
    const whole = text + runs.reduceRight((inner, run) => wrapped({ ...run, text: run.text + inner }), '');
    text = '';
    for (const run of runs) run.text = ''; // it goes on in the next line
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

/** Editors write a mark by either of two tags, and leave it in halves where two lines have become one. */
const withWholeMarks = (html: string) =>
  html
    .replace(/<(\/?)b(?=[\s>])/gi, '<$1strong')
    .replace(/<(\/?)i(?=[\s>])/gi, '<$1em')
    .replace(/<\/(strong|em)><\1\b[^>]*>/gi, '');

function wrapOf(name: string, token: string, attributes: string, keeps: (tag: string) => boolean): Run['wrap'] {
  const mark = marks[name];
  // With blanks next to it a mark would be none.
  if (mark) return (text) => text.replace(/\S(?:.*\S)?/s, (words) => mark + words + mark);
  const address = name === 'a' && attributes.match(/\bhref="([^"]*)"/)?.[1];
  if (address) return (text) => `[${text}](${plain(address)})`;
  return keeps(token) ? (text) => `${token}${text}</${name}>` : (text) => text;
}

/** What a text says; a sign that would be taken for a tag stays written out. */
const plain = (text: string) =>
  text
    .replace(/&nbsp;|\u00a0/g, ' ')
    .replace(/&gt;/g, '>')
    .replace(/&quot;/g, '"')
    .replace(/&lt;(?![a-z/!?])/gi, '<')
    .replace(/&amp;(?!#?\w+;)/g, '&');
