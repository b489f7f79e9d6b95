import { existsSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

/** The names that `pattern` finds in one part of a file, sorted. */
function namesIn(file: string, part: RegExp, pattern: RegExp) {
  const [text = ''] = part.exec(readFileSync(file, 'utf8')) ?? [];
  return Array.from(text.matchAll(pattern), ([, name]) => name).toSorted();
}

test.each([
  ['docs/embedding/android.md', /^class NativeMethods\(.*?^}/ms, /override fun (\w+)/g],
  ['docs/embedding/ios.md', /^@implementation RCTNativeMethods.*?^@end/ms, /^- \((?:void|NS\w+ \*)\)(\w+)/gm],
])('the sample module in %s has exactly the methods of the interface', (file, module, method) => {
  const methods = namesIn('src/services/native/NativeMethods.ts', /^export interface Spec .*?^}/ms, /^ {2}(\w+)\(/gm);
  expect(namesIn(file, module, method)).toEqual(methods);
});

test('the guide to embedding names every native package', () => {
  const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8'));
  const native = Object.keys(dependencies).filter(
    (name) => name !== 'react-native' && existsSync(`node_modules/${name}/android`),
  );
  expect(namesIn('docs/embedding.md', /^- React Native's .*?\n- Expo's .*?\n/ms, /`([@\w/-]+)`/g)).toEqual(
    expect.arrayContaining(native),
  );
});
