// Native packages fit each other within one release of Expo only: another one ends the build of a host, or its app.
import { readFileSync } from 'node:fs';

const readJson = (file: string) => JSON.parse(readFileSync(file, 'utf8'));

/** What the installed Expo goes with, as `~58.0.21`. Its pager fails on both systems where the next one doesn't. */
const fitting: Record<string, string> = {
  ...readJson('node_modules/expo/bundledNativeModules.json'),
  'react-native-pager-view': '10.0.3',
};
const installed: Record<string, { version: string }> = readJson('node_modules/.package-lock.json').packages;

/** Patches and additions don't part two versions, but before 1.0 each second number does. */
const release = (version: string) => /(0\.)*\d+/.exec(version)?.[0];

const problems = Object.entries(installed).flatMap(([folder, { version }]) => {
  const wanted = fitting[folder.replace(/.*node_modules\//, '')];
  if (wanted === undefined || release(wanted) === release(version)) return [];
  return `${folder} is ${version}, but the installed Expo goes with ${wanted}: name that one in package.json.`;
});

if (problems.length > 0) {
  console.error(problems.join('\n'));
  process.exit(1);
}
