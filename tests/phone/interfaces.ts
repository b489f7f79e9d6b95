// What the native side offers, read from the installed packages themselves: the interfaces from which React Native writes
// native code, and the definitions of Expo's modules in Kotlin and Swift.
import { globSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname } from 'node:path';
import { readAndroidViews } from './androidViews.ts';
import type { Os } from './bundle.ts';
import { type Aliases, type Property, type Type, typeErrorsOfCall } from './typeErrors.ts';

export type Methods = Record<
  string,
  {
    /** Returns an empty value of the method's type, for a method that `answers.ts` doesn't list. */
    answer: () => unknown;
    /** Describes the arguments that have a wrong type. */
    typeErrors?: (args: unknown[]) => string[];
  }
>;

/** The native views and modules of a phone, by name. The members of a class count as members of its Expo module. */
export type Interfaces = {
  /** By the name of the view, then of the prop. */
  views: Record<string, Record<string, Property>>;
  turbo: Record<string, Methods>;
  expo: Record<string, { methods: Methods; fields: string[]; classes: string[] }>;
};

export const readInterfaces = (os: Os): Interfaces => ({ ...readSpecs(os), expo: readExpoModules(os) });

type Component = { paperComponentName?: string; props: Property[] };
type Schema =
  | { type: 'Component'; components: Record<string, Component> }
  | {
      type: 'NativeModule';
      moduleName: string;
      aliasMap: Aliases;
      spec: { methods: { name: string; typeAnnotation: Type }[]; eventEmitters: { name: string }[] };
    };

/** Reads all native modules except Expo's, and all views. */
function readSpecs(os: Os) {
  const require = createRequire(import.meta.url);
  const { combineSchemasInFileList } = require('@react-native/codegen/lib/cli/combine/combine-js-to-schema.js');
  const { dependencies } = readJson('package.json');
  const packages = ['.', ...Object.keys(dependencies).map((name) => `node_modules/${name}`)];
  const folders = packages.flatMap((folder) => {
    const { codegenConfig } = readJson(`${folder}/package.json`);
    return codegenConfig?.jsSrcsDir ? `${folder}/${codegenConfig.jsSrcsDir}` : [];
  });
  const { modules } = combineSchemasInFileList(['node_modules/react-native/src', ...folders], os, /\.test\./);

  const views: Interfaces['views'] = {};
  for (const [name, props] of Object.entries(os === 'android' ? readAndroidViews() : {})) views[name] = byName(props);
  const turbo: Interfaces['turbo'] = {};
  for (const schema of Object.values<Schema>(modules)) {
    if (schema.type === 'Component') {
      for (const [name, { paperComponentName = name, props }] of Object.entries(schema.components))
        views[paperComponentName] = byName(props);
      continue;
    }
    const { moduleName, aliasMap, spec } = schema;
    const methods = spec.methods.map(({ name, typeAnnotation }) => {
      const { returnTypeAnnotation, params = [] } = typeAnnotation.typeAnnotation ?? typeAnnotation;
      return [
        name,
        {
          answer: () => emptyValue(returnTypeAnnotation, aliasMap),
          typeErrors: (args: unknown[]) => typeErrorsOfCall(os, args, params, aliasMap),
        },
      ];
    });
    const events = spec.eventEmitters.map(({ name }) => [name, { answer: () => ({ remove() {} }) }]);
    turbo[moduleName] = Object.fromEntries([...methods, ...events]);
  }
  return { views, turbo };
}

/** All are optional: a view may leave out any prop, or set it back to null. */
const byName = (props: Property[]) => Object.fromEntries(props.map((prop) => [prop.name, { ...prop, optional: true }]));

function emptyValue(type: Type | undefined, aliases: Aliases): unknown {
  const { type: kind = '', name = '', properties = [], elementType } = type ?? {};
  if (kind === 'TypeAliasTypeAnnotation') return emptyValue(aliases[name], aliases);
  if (kind === 'PromiseTypeAnnotation') return Promise.resolve(emptyValue(elementType, aliases));
  if (kind === 'NullableTypeAnnotation') return null;
  if (kind === 'ArrayTypeAnnotation') return [];
  if (kind === 'StringTypeAnnotation') return '';
  if (kind === 'BooleanTypeAnnotation') return false;
  if (/^(Number|Double|Float|Int32)TypeAnnotation$/.test(kind)) return 0;
  if (!/ObjectTypeAnnotation$/.test(kind)) return undefined;
  const needed = properties.filter(({ optional }) => !optional);
  return Object.fromEntries(needed.map((property) => [property.name, emptyValue(property.typeAnnotation, aliases)]));
}

function readExpoModules(os: Os) {
  const found: Interfaces['expo'] = {};
  const files = os === 'android' ? 'android/src/main/**/*.kt' : 'ios/**/*.swift';
  for (const config of globSync('node_modules/{*,@*/*}/expo-module.config.json'))
    for (const file of globSync(`${dirname(config)}/${files}`)) {
      const text = readFileSync(file, 'utf8');
      const [, written, constant] = /(?:@ExpoModule|^\s*Name)\((?:"(\w+)"|(\w+))\)/m.exec(text) ?? [];
      const name = written ?? new RegExp(`\\b${constant} = "(\\w+)"`).exec(text)?.[1];
      if (name === undefined) continue;
      const all = (pattern: RegExp) => Array.from(text.matchAll(pattern), ([, member = '']) => member);
      found[name] = {
        methods: Object.fromEntries(
          Array.from(text.matchAll(functions), ([definition, called, marked]) => [
            called ?? marked,
            { answer: () => (/Async|suspend/.test(definition) ? Promise.resolve() : undefined) },
          ]),
        ),
        fields: all(/\b(?:Property|Constant)(?:<.*?>)?\("(\w+)"/g),
        classes: all(/\bClass(?:<.*?>)?\((?:"|.*?\b)(\w+)(?:"|::class|\.self)/g),
      };
    }
  return found;
}

/** `AsyncFunction("open") { … }`, or `@JS suspend fun openAsync(…)` */
const functions = /\b(?:Static)?(?:Async)?Function(?:<.*?>)?\("(\w+)"|@JS\b[^{]*?\bfunc? (\w+)/g;

const readJson = (file: string) => JSON.parse(readFileSync(file, 'utf8'));
