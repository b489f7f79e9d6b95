/** The query of a deep link as it stands there, not decoded; a key without "=" has no value. */
export type DeepLinkParams = Record<string, string | undefined>;

/** The stack that a deep link names, and its parameters; empty for a missing link. */
export function parseUrl(link?: string | null): { initialRoute?: string; params?: DeepLinkParams } {
  if (!link || typeof link !== 'string') return {};
  const [name = '', query] = link.split('?');
  return {
    initialRoute: name.replace(/^https?:\/\//i, ''),
    params: query ? Object.fromEntries(query.split('&').map((pair) => pair.split('='))) : {},
  };
}
