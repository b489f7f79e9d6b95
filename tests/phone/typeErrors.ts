// Checks values against the types that a native interface declares. Native code doesn't check them: a wrong type ends the app.
import { inspect } from 'node:util';
import type { Os } from './bundle.ts';

/** A type as React Native's code generator writes it down. */
export type Type = {
  type: string;
  name?: string;
  value?: unknown;
  options?: unknown[];
  types?: Type[];
  properties?: Property[];
  elementType?: Type;
  typeAnnotation?: Type;
  returnTypeAnnotation?: Type;
  params?: Property[];
};
export type Property = { name: string; optional: boolean; typeAnnotation: Type };
/** The types that an interface declares under a name. */
export type Aliases = Record<string, Type>;

/** Describes the properties whose values have a wrong type. */
export function typeErrors(values: Record<string, unknown>, properties: Property[], aliases: Aliases = {}) {
  return properties.flatMap(({ name, optional, typeAnnotation }) => {
    const value = values[name];
    if ((optional && isMissing(value)) || hasType(value, typeAnnotation, aliases)) return [];
    return `the native code doesn't accept ${inspect(value, { depth: 1 })} as "${name}"`;
  });
}

/** Describes the arguments that have a wrong type. Android needs all arguments; iOS accepts fewer, but not more. */
export function typeErrorsOfCall(os: Os, args: unknown[], params: Property[], aliases: Aliases) {
  const isCounted = os === 'android' ? args.length === params.length : args.length <= params.length;
  if (!isCounted) return [`it is called with ${args.length} arguments instead of ${params.length}`];
  return typeErrors(Object.fromEntries(params.map(({ name }, place) => [name, args[place]])), params, aliases);
}

function hasType(value: unknown, type: Type, aliases: Aliases): boolean {
  const { type: kind, name = '', options, types = [], properties, elementType, typeAnnotation } = type;
  const alias = kind === 'TypeAliasTypeAnnotation' ? aliases[name] : undefined;
  if (alias) return hasType(value, alias, aliases);
  if (kind === 'NullableTypeAnnotation')
    return isMissing(value) || !typeAnnotation || hasType(value, typeAnnotation, aliases);
  if (kind === 'UnionTypeAnnotation') return types.some((each) => hasType(value, each, aliases));
  if (kind === 'StringLiteralTypeAnnotation') return value === type.value;
  if (options) return options.includes(value);
  if (kind === 'StringTypeAnnotation') return typeof value === 'string';
  if (kind === 'BooleanTypeAnnotation') return typeof value === 'boolean';
  if (/^(Number|Double|Float|Int32)TypeAnnotation$/.test(kind)) return typeof value === 'number';
  if (kind === 'FunctionTypeAnnotation') return typeof value === 'function';
  if (kind === 'ArrayTypeAnnotation') {
    // React Native's own code declares a list of anything as a list of objects.
    const isAnything = !elementType || elementType.type === 'GenericObjectTypeAnnotation';
    return Array.isArray(value) && (isAnything || value.every((each) => hasType(each, elementType, aliases)));
  }
  if (!/ObjectTypeAnnotation$/.test(kind)) return true;
  if (typeof value !== 'object' || value === null) return false;
  return typeErrors(value as Record<string, unknown>, properties ?? [], aliases).length === 0;
}

const isMissing = (value: unknown) => value === undefined || value === null;
