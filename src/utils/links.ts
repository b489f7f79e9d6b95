import type { LinkTarget, ParamsByLink, StackName } from '#/components/navigation/routes';

/** The query of a deep link; a key without "=" has no value. */
export type DeepLinkParams = Record<string, string | undefined>;

/** The stack that a deep link names, and its parameters as they stand there, not decoded; empty for a missing link. */
export function parseUrl(link?: string | null): { initialRoute?: string; params?: DeepLinkParams } {
  if (!link || typeof link !== 'string') return {};
  const [name = '', query] = link.split('?');
  return {
    initialRoute: name.replace(/^https?:\/\//i, ''),
    params: query ? Object.fromEntries(query.split('&').map((pair) => pair.split('='))) : {},
  };
}

/** What hosts write for a value that they don't have. */
const nothing = ['null', 'undefined'];

/** What a deep link opens, with the values decoded, as screens take them. One that can't be decoded stays as it is. */
export function readLink(link?: string | null) {
  const { initialRoute, params = {} } = parseUrl(link);
  return {
    initialRoute,
    params: Object.fromEntries(
      Object.entries(params).map(([key, value]) => [key, nothing.includes(String(value)) ? undefined : decode(value)]),
    ),
  };
}

/**
 * A link to a stack, or to one of its screens, with those of the screen's parameters that can be written as text. For a tab,
 * the stack has to open with its home.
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

/** The parameters that are no texts; `params` of a home with tabs are those of its tab. */
type NoText<Params> = {
  [Name in keyof Params]-?: Extract<Params[Name], string> extends never ? Name : never;
}[Exclude<keyof Params, 'params'>];

/** A link holds texts. `parse` turns them into what a screen takes otherwise, as `{ type: Number, update: notByLink }`. */
export type Parsing<Params> = [NoText<Params>] extends [never]
  ? { parse?: Parsers<Params> }
  : { parse: Parsers<Params> & { [Name in NoText<Params>]: unknown } };

export const isTrue = (text: string) => text === 'true';

/** For what no text can stand for, such as a function. */
export const notByLink = () => undefined;

/**
 * What a link calls somebody or something. It may be old, or the name of another one: it stands on a page until the platform
 * has said the name, and where that can't.
 */
export type Guess = { guess: string };

export const asGuess = (guess: string): Guess => ({ guess });

/** A name that the page before has handed over is known, one by a link a guess. The platform's null is neither. */
export const readName = (name?: string | Guess | null): { known?: string; guess?: string } =>
  typeof name === 'object' ? (name ?? {}) : { known: name };

/**
 * Turns those of a link's texts that `parsers` names into what their screen takes. An empty one, and one that is no number,
 * count as missing.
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
