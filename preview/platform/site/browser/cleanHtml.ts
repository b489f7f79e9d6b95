import { FilterXSS, safeAttrValue } from 'xss';

const filter = new FilterXSS({
  stripIgnoreTag: true,
  stripIgnoreTagBody: ['script', 'style', 'iframe', 'object', 'svg', 'math', 'noscript', 'template', 'title'],
  // A film's cover is an address like any other.
  safeAttrValue: (tag, name, value, css) => safeAttrValue(tag, name === 'poster' ? 'src' : name, value, css),
});

/** HTML without anything that could run. A bare "<", as in "3 < 5", stays a character. */
export const cleanHtml = (html: string) => filter.process(html.replace(/<(?![a-z/!?])/gi, '&lt;'));
