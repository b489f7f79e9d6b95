/** Builds an address. Encodes each value, so that it stays one segment of the path, or one value of the query. */
export function encodeAddress(strings: TemplateStringsArray, values: readonly (string | number)[]): string {
  return strings.reduce((address, text, index) => {
    const value = encodeURIComponent(values[index - 1] ?? '');
    // Addresses are normalised before they are sent: "." and ".." would change the path, even when encoded. An empty segment
    // would name the whole collection.
    if (!address.includes('?') && ['', '.', '..'].includes(value))
      throw new Error(`"${value}" can't be part of a path`);
    return address + value + text;
  });
}

/** The query of an address, including "?". Lists are written as `ids[]=1&ids[]=2`; null and undefined are left out. */
export function queryOf(params: object = {}): string {
  const pairs = Object.entries(params).flatMap(([name, value]) =>
    Array.isArray(value) ? value.map((each) => [`${name}[]`, each]) : [[name, value]],
  );
  const query = pairs
    .filter(([, value]) => value !== undefined && value !== null)
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');
  return query && `?${query}`;
}

/** The query of a link that people send each other. It stays readable: only characters that would end a value are escaped. */
export const readableQuery = (params: Record<string, string | number>) =>
  Object.entries(params)
    .map(([name, value]) => `${name}=${String(value).replace(/[%&#+=]/g, encodeURIComponent)}`)
    .join('&');

/** Splits a text of web addresses that are joined by commas. An address may itself contain commas. */
export const addressesIn = (joined?: string | null) => (joined ?? '').split(/,(?=https?:|\/|$)/).filter(Boolean);
