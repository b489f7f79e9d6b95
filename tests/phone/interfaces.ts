// What the native side offers, read from the installed packages themselves: the interfaces from which React Native writes
// native code, and the definitions of Expo's modules in Kotlin and Swift.
import { globSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname } from 'node:path';
import type { Os } from './bundle.ts';

/** React Native's and the project's own modules: what each method answers while nobody plays it. */
type TurboModules = Record<string, Record<string, () => unknown>>;
/** Expo's modules. What a class of a module has counts as the module's. */
type ExpoModules = Record<string, { kind: string; name: string }[]>;

export type Interfaces = { turbo: TurboModules; expo: ExpoModules };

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

  const found: TurboModules = {};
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

/** "Nothing", in the type that a method answers. */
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
  const found: ExpoModules = {};
  const files = os === 'android' ? 'android/src/main/**/*.kt' : 'ios/**/*.swift';
  for (const config of globSync('node_modules/{*,@*/*}/expo-module.config.json'))
    for (const file of globSync(`${dirname(config)}/${files}`)) {
      const text = readFileSync(file, 'utf8');
      const [, marked] = /@ExpoModule\("(\w+)"\)/.exec(text) ?? [];
      const [, named] = /^\s*Name\("?(\w+)/m.exec(text) ?? [];
      const [, constant] = new RegExp(`\\b${named} = "(\\w+)"`).exec(text) ?? [];
      const name = marked ?? constant ?? named;
      if (name === undefined) continue;
      const members = text.matchAll(marked ? markedMembers : namedMembers);
      found[name] = Array.from(members, ([, kind = '', member = '']) => ({ kind, name: member }));
    }
  return found;
}

/** `@JS suspend fun openAsync(…)`, `@JS var name: …` */
const markedMembers = /@JS\b[^{]*?\b(fun|func|val|var) (\w+)/g;
/** `AsyncFunction("open")`, `Property("name")`, `Class("File", …)`, `Class(File::class)` */
const namedMembers =
  /\b(?:Static)?(Function|AsyncFunction|Property|Constant|Class)(?:<.*?>)?\((?:"|.*?\b)(\w+)(?:"|::class|\.self)/g;

const readJson = (file: string) => JSON.parse(readFileSync(file, 'utf8'));
