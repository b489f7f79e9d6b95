import { isOwnPage } from '#/utils/origin';

/** An address that a page in a web view wants to open. Android doesn't tell whether the page or only a frame in it wants to. */
export type LinkRequest = { url: string; isTopFrame?: boolean };

type LinkTarget = 'here' | 'outside' | 'nowhere';

/**
 * For a web view that opens `start`: returns a function that decides where its links lead. Links such as "tel:" open another
 * app. Only the brands' own pages may do that, because a page can open a link without a tap. After a foreign page has been
 * shown, no page may: the foreign one may still be running.
 */
export function createLinkPolicy(start: string) {
  let isOwn = isOwnPage(start);
  return ({ url, isTopFrame = true }: LinkRequest): LinkTarget => {
    if (/^(https?|about):/i.test(url)) {
      if (isTopFrame && !isOwnPage(url)) isOwn = false;
      return 'here';
    }
    return isOwn && isTopFrame ? 'outside' : 'nowhere';
  };
}

/**
 * Decides where a link in HTML from outside leads. It never opens another page in the same web view: that page's messages would
 * be taken for those of the HTML.
 */
export function htmlLinkPolicy({ url, isTopFrame = true }: LinkRequest): LinkTarget {
  if (!isTopFrame || /^about:/i.test(url)) return 'here';
  return /^(https?|tel|mailto):/i.test(url) ? 'outside' : 'nowhere';
}
