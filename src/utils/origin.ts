import { settings } from '#/settings';

/**
 * Scheme, host and port of a web address. Nothing for an address that is written in an unusual way: readers could
 * differ on its host, and a token would go where nobody looked.
 */
export function originOf(address: string) {
  return /^https?:\/\/[\w.:[\]-]+(?=[/?#]|$)/i.exec(address)?.[0].toLowerCase();
}

const ownOrigins = Object.values(settings.siteUrl).flatMap(({ test, prod }) => [originOf(test), originOf(prod)]);

/** Whether a page is one of the brands' own mobile sites: only these learn who is signed in, and only they are heard. */
export function isOwnPage(address: string) {
  const origin = originOf(address);
  return origin !== undefined && ownOrigins.includes(origin);
}
