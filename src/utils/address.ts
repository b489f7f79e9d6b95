/** An address whose values each stay in their place, whatever they hold: one segment of the path, or one value of the query. */
export function encodeAddress(strings: TemplateStringsArray, values: readonly (string | number)[]): string {
  return strings.reduce((address, text, index) => {
    const value = encodeURIComponent(values[index - 1] ?? '');
    // An address is normalised before it is sent: dots would climb out of their place, even when encoded. Nothing at all
    // names the whole collection.
    if (!address.includes('?') && ['', '.', '..'].includes(value))
      throw new Error(`"${value}" can't be part of a path`);
    return address + value + text;
  });
}

/** The query of an address, "?" included; a list is written as `ids[]=1&ids[]=2`, and what is missing is left out. */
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

/** The query of a link that people send each other: it stays readable, and only what would end a value is escaped. */
export const readableQuery = (params: Record<string, string | number>) =>
  Object.entries(params)
    .map(([name, value]) => `${name}=${String(value).replace(/[%&#+=]/g, encodeURIComponent)}`)
    .join('&');

/** The web addresses of a text that joins them by commas: one may hold some itself. */
export const addressesIn = (joined?: string | null) => (joined ?? '').split(/,(?=https?:|\/|$)/).filter(Boolean);
