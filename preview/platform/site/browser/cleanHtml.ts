import { FilterXSS, safeAttrValue } from 'xss';

const filter = new FilterXSS({
  stripIgnoreTag: true,
  stripIgnoreTagBody: ['script', 'style', 'iframe', 'object', 'svg', 'math', 'noscript', 'template', 'title'],
  // Checks a film's cover like any other address.
  safeAttrValue: (tag, name, value, css) => safeAttrValue(tag, name === 'poster' ? 'src' : name, value, css),
});

/** Removes everything from HTML that could run as a script. A bare "<", as in "3 < 5", stays a character. */
export const cleanHtml = (html: string) => filter.process(html.replace(/<(?![a-z/!?])/gi, '&lt;'));
