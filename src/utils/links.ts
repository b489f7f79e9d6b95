import type { LinkTarget, ParamsByLink, StackName } from '#/components/navigation/routes';

/** The query of a deep link; a key without "=" has no value. */
export type DeepLinkParams = Record<string, string | undefined>;

/** The stack that a deep link names, and its parameters, which are not decoded. Empty for a missing link. */
export function parseUrl(link?: string | null): { initialRoute?: string; params?: DeepLinkParams } {
  if (!link || typeof link !== 'string') return {};
  const [name = '', query] = link.split('?');
  return {
    initialRoute: name.replace(/^https?:\/\//i, ''),
    params: query ? Object.fromEntries(query.split('&').map((pair) => pair.split('='))) : {},
  };
}

/** What hosts write for a missing value. */
const missingValues = ['null', 'undefined'];

/** The stack that a deep link names, and its decoded parameters. A value that can't be decoded stays as it is. */
export function readLink(link?: string | null) {
  const { initialRoute, params = {} } = parseUrl(link);
  return {
    initialRoute,
    params: Object.fromEntries(
      Object.entries(params).map(([key, value]) => [
        key,
        missingValues.includes(String(value)) ? undefined : decode(value),
      ]),
    ),
  };
}

/**
 * A link to a stack, or to one of its screens, with those of the screen's parameters that can be written as text. It can also
 * name a tab if the home with that tab is the stack's first screen.
 */
export function stackLink<Stack extends StackName, Screen extends LinkTarget<Stack>>(
  stack: Stack,
  screen?: Screen,
  params?: ParamsByLink<Stack, Screen>,
) {
  if (!screen) return `rn://${stack}`;
  const values = Object.entries<string | number | boolean | undefined>(params ?? {}).flatMap(([key, value]) =>
    value === undefined ? [] : `&${key}=${encodeURIComponent(value)}`,
  );
  return `rn://${stack}?initialRoute=${screen}${values.join('')}`;
}

function decode(value: string | undefined) {
  try {
    return value && decodeURIComponent(value);
  } catch {
    return value;
  }
}

type Parsers<Params> = { [Name in keyof Params]?: (text: string) => Params[Name] | undefined };

/** The parameters that can't be strings, except `params`, which holds the parameters of a tab. */
type NoText<Params> = {
  [Name in keyof Params]-?: Extract<Params[Name], string> extends never ? Name : never;
}[Exclude<keyof Params, 'params'>];

/** The values of a link are strings. `parse` converts those of other types: `{ type: Number, update: notByLink }`. */
export type Parsing<Params> = [NoText<Params>] extends [never]
  ? { parse?: Parsers<Params> }
  : { parse: Parsers<Params> & { [Name in NoText<Params>]: unknown } };

export const isTrue = (text: string) => text === 'true';

/** Drops the link's value: for parameters that only other screens can pass, such as a function. */
export const notByLink = () => undefined;

/**
 * A name that comes from a link. It may be old or wrong, so a page shows it only until the platform has sent the real name, or
 * if that fails.
 */
export type Guess = { guess: string };

export const asGuess = (guess: string): Guess => ({ guess });

/** `known`: a name passed by another screen. `guess`: a name from a link. null, which the platform may send, is neither. */
export const readName = (name?: string | Guess | null): { known?: string; guess?: string } =>
  typeof name === 'object' ? (name ?? {}) : { known: name };

/**
 * Converts the values of a link for which there is a parser. An empty string, and one that should be a number but isn't, count
 * as missing.
 */
export function parseValues(values: Record<string, unknown>, parsers: object = {}) {
  const parsed = { ...values };
  for (const [name, parse] of Object.entries(parsers)) {
    const value = values[name];
    if (typeof value !== 'string') continue;
    const result = value === '' ? undefined : parse(value);
    parsed[name] = Number.isNaN(result) ? undefined : result;
  }
  return parsed;
}
