// Native packages only work together within one release of Expo: other versions break the build of a host, or crash its app.
import { readFileSync } from 'node:fs';

const readJson = (file: string) => JSON.parse(readFileSync(file, 'utf8'));

/**
 * The versions that fit the installed Expo, such as `~58.0.21`.
 *
 * Workaround: the version of the pager that Expo names fails on Android and iOS. Remove it when Expo names 10.0.3 or later.
 */
const fittingVersions: Record<string, string> = {
  ...readJson('node_modules/expo/bundledNativeModules.json'),
  'react-native-pager-view': '10.0.3',
};
const installed: Record<string, { version: string }> = readJson('node_modules/.package-lock.json').packages;

/** The part of a version that has to match: its numbers up to the first that isn't 0. */
const release = (version: string) => /(0\.)*\d+/.exec(version)?.[0];

const problems = Object.entries(installed).flatMap(([folder, { version }]) => {
  const needed = fittingVersions[folder.replace(/.*node_modules\//, '')];
  if (needed === undefined || release(needed) === release(version)) return [];
  return `${folder} has version ${version}, but the installed Expo needs ${needed}: write that version into package.json.`;
});

if (problems.length > 0) {
  console.error(problems.join('\n'));
  process.exit(1);
}
