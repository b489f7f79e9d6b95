import { rmSync } from 'node:fs';
import { checks, end, run, runAll, type Step } from './steps.ts';

/** `npm test` runs everything; `npm test -- <words>` the checks, and the tests with one of the words in their names. */
const [, , ...args] = process.argv;
const words = args.filter((word, place) => ![word, args[place - 1]].some((one) => one?.startsWith('-')));
// Looks for a word in file names only. Playwright alone would also look in the names of folders, such as the clone's.
const journeys = args.map((word) => (words.includes(word) ? `(?=[^/]*$)${word}` : word));
const bundle = `dist/test-${process.pid}`;
process.on('exit', () => rmSync(bundle, { recursive: true, force: true }));
Object.assign(process.env, { TZ: 'Asia/Shanghai', BUNDLE: bundle, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' });

const build: Step = {
  name: 'bundle',
  command: ['expo', 'export', '--platform', 'web', '--output-dir', bundle],
};
const walks: Step[] = [
  { name: 'screens, android', command: [process.execPath, 'tests/phone/walk.ts', 'android'], hasLowPriority: true },
  { name: 'screens, ios', command: [process.execPath, 'tests/phone/walk.ts', 'ios'], hasLowPriority: true },
];
const units: Step = { name: 'unit tests', command: ['vitest', 'run', '--reporter=dot', '--passWithNoTests', ...words] };

const failed = await runAll([...checks, build, ...(args.length === 0 || words.length > 0 ? [units] : [])]);
// With arguments, the journeys run even if a check has failed: while working on a feature, formatting and types can wait.
if (failed.includes(build.name) || (failed.length > 0 && args.length === 0)) end(failed);
const walkResults = runAll(args.length === 0 ? walks : []); // not earlier: they would slow down the bundle
const result = await run({ name: 'journeys', command: ['playwright', 'test', ...journeys] }, true);
end([...failed, ...(result ? [result] : []), ...(await walkResults)]);
