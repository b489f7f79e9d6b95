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
