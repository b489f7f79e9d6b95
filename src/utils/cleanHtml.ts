import { FilterXSS, getDefaultCSSWhiteList, getDefaultWhiteList, safeAttrValue } from 'xss';
import { Html } from './html';

/**
 * Removes scripts, frames and event handlers from HTML that comes from outside. Text, pictures, videos and styles stay. Also
 * closes all open tags, which would otherwise change the page around the HTML.
 */
export function cleanHtml(text?: string | null) {
  // Workaround: xss takes the "<" in "3 < 5" for a tag, and drops what follows. Remove it when a tag has to begin with a letter.
  return new Html(closeTags(filter.process((text ?? '').replace(/<(?![a-z/!?])/gi, '&lt;'))));
}

const voidTags = ['br', 'col', 'hr', 'img', 'source'];
const cells = ['td', 'th', 'caption'];
const tableParts = ['table', ...cells, 'tr', 'tbody', 'thead', 'tfoot', 'colgroup'];

/** Closes each tag inside its parent, and drops closing tags that have no open tag there. */
function closeTags(markup: string) {
  const open: string[] = [];
  const closeFrom = (place: number) =>
    open
      .splice(place)
      .reverse()
      .map((name) => `</${name}>`)
      .join('');
  const closed = markup.replace(/<(\/?)([a-z]\w*)[^>]*>/gi, (tag, slash: string, word: string) => {
    const name = word.toLowerCase();
    if (voidTags.includes(name)) return tag;
    if (!slash) {
      open.push(name);
      return tag;
    }
    // As in a browser, a closing tag closes nothing outside the table around it. Outside the cell around it, it only closes
    // tables and their parts.
    const boundaries = tableParts.includes(name) ? ['table'] : ['table', ...cells];
    const place = open.lastIndexOf(name);
    return place < 0 || boundaries.some((boundary) => open.lastIndexOf(boundary) > place) ? '' : closeFrom(place);
  });
  return closed + closeFrom(0);
}

const tags = { ...getDefaultWhiteList(), source: ['src', 'type'] };

const filter = new FilterXSS({
  whiteList: Object.fromEntries(Object.entries(tags).map(([tag, attributes = []]) => [tag, [...attributes, 'style']])),
  css: { whiteList: { ...getDefaultCSSWhiteList(), 'line-height': true } },
  stripIgnoreTag: true,
  stripIgnoreTagBody: ['script', 'style', 'iframe', 'object', 'svg', 'math', 'noscript', 'template', 'title'],
  // Workaround: xss checks addresses in `src`, but not in `poster`. Remove it when `safeAttrValue` checks both.
  safeAttrValue: (tag, name, value, css) => safeAttrValue(tag, name === 'poster' ? 'src' : name, value, css),
});
