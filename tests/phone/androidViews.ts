// Reads the props of React Native's oldest views from their Android code: no interface file describes these views. Android ends
// the app when a prop has another type.
import { globSync, readFileSync } from 'node:fs';
import type { Property } from './typeErrors.ts';

const folder = 'node_modules/react-native/ReactAndroid/src/main/java/com/facebook/react';

/** Maps the name of each view to its props. */
export function readAndroidViews() {
  const common = propsIn(readFileSync(`${folder}/uimanager/BaseViewManager.java`, 'utf8'));
  const views: Record<string, Property[]> = { RCTView: common };
  for (const file of globSync(`${folder}/views/{text,textinput,scroll,image}/*Manager.kt`)) {
    const text = readFileSync(file, 'utf8');
    const [, name] = /REACT_CLASS: String = "(\w+)"/.exec(text) ?? [];
    if (name) views[name] = [...common, ...propsIn(text)];
  }
  return views;
}

/** `@ReactProp(name = "placeholder") fun setPlaceholder(view: ReactEditText, placeholder: String?)`, or the like in Java. */
const setter = /@ReactProp\(\s*name = (?:"(\w+)"|ViewProps\.(\w+))([^)]*)\)[^(]*\([^,]*,([^)]*)\)/g;

const kinds: [string, RegExp][] = [
  ['StringTypeAnnotation', /\bString\b/],
  ['BooleanTypeAnnotation', /\bboolean\b/i],
  ['NumberTypeAnnotation', /\b(int|float|double)\b/i],
];

const propsIn = (text: string) =>
  Array.from(text.matchAll(setter), ([, name, constant = '', details = '', parameter = '']): Property => {
    const [type = 'MixedTypeAnnotation'] = kinds.find(([, pattern]) => pattern.test(parameter)) ?? [];
    return {
      name: name ?? constant.toLowerCase().replace(/_./g, ([, letter = '']) => letter.toUpperCase()),
      optional: true,
      typeAnnotation: { type: details.includes('Color') ? 'MixedTypeAnnotation' : type }, // a colour can be an object, too
    };
  });
