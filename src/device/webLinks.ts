import { isOwnPage } from '#/utils/origin';

/** Where a page in a web view wants to go. Android doesn't tell whether only a frame within it does. */
export type Wish = { url: string; isTopFrame?: boolean };

type Way = 'here' | 'outside' | 'nowhere';

/**
 * Tells where the links of a web page lead, which begins at `start`. What is no web page opens another app, such as "tel:",
 * and only the brands' own pages may do that: a foreign one needs no tap for it. Once a foreign one has been there, it may
 * still be running.
 */
export function linksOfPage(start: string) {
  let isOwn = isOwnPage(start);
  return ({ url, isTopFrame = true }: Wish): Way => {
    if (/^(https?|about):/i.test(url)) {
      if (isTopFrame && !isOwnPage(url)) isOwn = false;
      return 'here';
    }
    return isOwn && isTopFrame ? 'outside' : 'nowhere';
  };
}

/** Tells where the links of HTML from outside lead: a page that took its place would be heard as if it were this one. */
export function linksOfHtml({ url, isTopFrame = true }: Wish): Way {
  if (!isTopFrame || /^about:/i.test(url)) return 'here';
  return /^(https?|tel|mailto):/i.test(url) ? 'outside' : 'nowhere';
}
