import { FilterXSS, getDefaultCSSWhiteList, getDefaultWhiteList, safeAttrValue } from 'xss';
import { Html } from './html';

/** HTML from outside without its scripts, frames and event handlers: text, pictures, videos and their looks stay. */
export function cleanHtml(text?: string | null) {
  // The filter takes a bare "<", as in "3 < 5", for a tag and would drop what follows.
  return new Html(filter.process((text ?? '').replace(/<(?![a-z/!?])/gi, '&lt;')));
}

const tags = { ...getDefaultWhiteList(), source: ['src', 'type'] };

const filter = new FilterXSS({
  whiteList: Object.fromEntries(Object.entries(tags).map(([tag, attributes = []]) => [tag, [...attributes, 'style']])),
  css: { whiteList: { ...getDefaultCSSWhiteList(), 'line-height': true } },
  stripIgnoreTag: true,
  stripIgnoreTagBody: ['script', 'style', 'iframe', 'object', 'svg', 'math', 'noscript', 'template', 'title'],
  safeAttrValue: (tag, name, value, css) => safeAttrValue(tag, name === 'poster' ? 'src' : name, value, css),
});
