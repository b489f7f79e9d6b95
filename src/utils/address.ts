/** An address whose values each stay one segment of the path, whatever they hold. */
export function encodeAddress(strings: TemplateStringsArray, values: readonly (string | number)[]): string {
  return strings.reduce((address, text, index) => address + encodeSegment(values[index - 1] ?? '') + text);
}

function encodeSegment(value: string | number) {
  const segment = encodeURIComponent(value);
  // An address is normalised before it is sent: these two would climb out of their place, even when encoded.
  if (segment === '.' || segment === '..') throw new Error(`"${segment}" can't be part of an address`);
  return segment;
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
