import { FilterXSS, safeAttrValue } from 'xss';

const filter = new FilterXSS({
  stripIgnoreTag: true,
  stripIgnoreTagBody: ['script', 'style', 'iframe', 'object', 'svg', 'math', 'noscript', 'template', 'title'],
  // Workaround: xss checks addresses in `src`, but not in `poster`. Remove it when `safeAttrValue` checks both.
  safeAttrValue: (tag, name, value, css) => safeAttrValue(tag, name === 'poster' ? 'src' : name, value, css),
});

/**
 * Removes everything from HTML that could run as a script.
 * Workaround: xss takes the "<" in "3 < 5" for a tag, and drops what follows. Remove it when a tag has to begin with a letter.
 */
export const cleanHtml = (html: string) => filter.process(html.replace(/<(?![a-z/!?])/gi, '&lt;'));
