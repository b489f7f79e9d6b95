// What the native side offers, read from the installed packages themselves: the interfaces from which React Native writes
// native code, and the definitions of Expo's modules in Kotlin and Swift.
import { globSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname } from 'node:path';
import type { Os } from './bundle.ts';

/** What each method answers while nobody plays it: "nothing", in its type. */
export type Methods = Record<string, () => unknown>;

/** The modules that a phone has, by name. What a class of Expo's modules has counts as the module's. */
export type Interfaces = {
  turbo: Record<string, Methods>;
  expo: Record<string, { methods: Methods; fields: string[]; classes: string[] }>;
};

export const readInterfaces = (os: Os): Interfaces => ({ turbo: readTurboModules(os), expo: readExpoModules(os) });

type Type = {
  type: string;
  name?: string;
  properties?: { name: string; optional: boolean; typeAnnotation: Type }[];
  elementType?: Type;
  typeAnnotation?: Type;
  returnTypeAnnotation?: Type;
};
type Schema = {
  type: string;
  moduleName: string;
  aliasMap: Record<string, Type>;
  spec: { methods: { name: string; typeAnnotation: Type }[]; eventEmitters: { name: string }[] };
};

function readTurboModules(os: Os) {
  const require = createRequire(import.meta.url);
  const { combineSchemasInFileList } = require('@react-native/codegen/lib/cli/combine/combine-js-to-schema.js');
  const { dependencies } = readJson('package.json');
  const packages = ['.', ...Object.keys(dependencies).map((name) => `node_modules/${name}`)];
  const folders = packages.flatMap((folder) => {
    const { codegenConfig } = readJson(`${folder}/package.json`);
    return codegenConfig?.jsSrcsDir ? `${folder}/${codegenConfig.jsSrcsDir}` : [];
  });
  const { modules } = combineSchemasInFileList(['node_modules/react-native/src', ...folders], os, /\.test\./);

  const found: Interfaces['turbo'] = {};
  for (const { type, moduleName, aliasMap, spec } of Object.values<Schema>(modules)) {
    if (type !== 'NativeModule') continue;
    const methods = spec.methods.map(({ name, typeAnnotation }) => {
      const { returnTypeAnnotation } = typeAnnotation.typeAnnotation ?? typeAnnotation;
      return [name, () => sample(returnTypeAnnotation, aliasMap)];
    });
    const events = spec.eventEmitters.map(({ name }) => [name, () => ({ remove() {} })]);
    found[moduleName] = Object.fromEntries([...methods, ...events]);
  }
  return found;
}

function sample(type: Type | undefined, aliases: Record<string, Type>): unknown {
  const { type: kind = '', name = '', properties = [], elementType } = type ?? {};
  if (kind === 'TypeAliasTypeAnnotation') return sample(aliases[name], aliases);
  if (kind === 'PromiseTypeAnnotation') return Promise.resolve(sample(elementType, aliases));
  if (kind === 'NullableTypeAnnotation') return null;
  if (kind === 'ArrayTypeAnnotation') return [];
  if (kind === 'StringTypeAnnotation') return '';
  if (kind === 'BooleanTypeAnnotation') return false;
  if (/^(Number|Double|Float|Int32)TypeAnnotation$/.test(kind)) return 0;
  if (!/ObjectTypeAnnotation$/.test(kind)) return undefined;
  const needed = properties.filter(({ optional }) => !optional);
  return Object.fromEntries(needed.map((property) => [property.name, sample(property.typeAnnotation, aliases)]));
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
            nothing(definition),
          ]),
        ),
        fields: all(/\bProperty(?:<.*?>)?\("(\w+)"/g),
        classes: all(/\bClass(?:<.*?>)?\((?:"|.*?\b)(\w+)(?:"|::class|\.self)/g),
      };
    }
  return found;
}

/** `AsyncFunction("open") { … }`, or `@JS suspend fun openAsync(…)` */
const functions = /\b(?:Static)?(?:Async)?Function(?:<.*?>)?\("(\w+)"|@JS\b[^{]*?\bfunc? (\w+)/g;

/** Whoever is asked for a permission gives it. */
const nothing = (definition: string) => () => {
  if (/Permissions?Async/.test(definition)) return Promise.resolve({ granted: true, status: 'granted' });
  return /Async|suspend/.test(definition) ? Promise.resolve() : undefined;
};

const readJson = (file: string) => JSON.parse(readFileSync(file, 'utf8'));
