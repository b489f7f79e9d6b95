import { settings } from '#/settings';

/**
 * Scheme, host and port of a web address. Undefined for an address that is written in an unusual way: the web view could read
 * another host from it than this function, and the token would go to the wrong server.
 */
export function originOf(address: string) {
  return /^https?:\/\/[\w.:[\]-]+(?=[/?#]|$)/i.exec(address)?.[0].toLowerCase();
}

const ownOrigins = Object.values(settings.siteUrl).flatMap(({ test, prod }) => [originOf(test), originOf(prod)]);

/** Whether a page belongs to the brands' own mobile sites. Only such pages get the login, and only their messages count. */
export function isOwnPage(address: string) {
  const origin = originOf(address);
  return origin !== undefined && ownOrigins.includes(origin);
}
