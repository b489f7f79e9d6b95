import { spawn } from 'node:child_process';
import { rmSync } from 'node:fs';

/** `npm test` runs everything; `npm test -- <words>` runs the journeys whose file's name holds one of the words. */
const [, , ...given] = process.argv;
// Playwright would look for a word in the names of the folders as well, that of the clone among them.
const journeys = given.map((word, place) =>
  [word, given[place - 1]].some((one) => one?.startsWith('-')) ? word : `(?=[^/]*$)${word}`,
);
const bundle = `dist/test-${process.pid}`;
process.on('exit', () => rmSync(bundle, { recursive: true, force: true }));

type Step = { name: string; command: string[] };
const node = process.execPath;
const checks: Step[] = [
  { name: 'types, web', command: ['tsc', '--noEmit'] },
  { name: 'types, android', command: ['tsc', '--noEmit', '-p', 'tsconfig.android.json'] },
  { name: 'types, ios', command: ['tsc', '--noEmit', '-p', 'tsconfig.ios.json'] },
  { name: 'lint', command: ['biome', 'check', '--error-on-warnings'] },
  { name: 'source', command: [node, 'scripts/checkSource.ts'] },
  { name: 'screens, android', command: [node, 'tests/phone/walk.ts', 'android'] },
  { name: 'screens, ios', command: [node, 'tests/phone/walk.ts', 'ios'] },
  { name: 'unit tests', command: ['vitest', 'run', '--reporter=dot'] },
];
const build: Step = {
  name: 'bundle',
  command: ['expo', 'export', '--platform', 'web', '--output-dir', bundle],
};

const before = journeys.length > 0 ? [build] : [...checks, build];
const failed = (await Promise.all(before.map((step) => run(step)))).filter((step) => step !== undefined);
if (failed.length === 0) {
  const result = await run({ name: 'journeys', command: ['playwright', 'test', ...journeys] }, true);
  if (result) failed.push(result);
}
if (failed.length > 0) console.error(`\nFailed: ${failed.join(', ')}`);
process.exit(failed.length > 0 ? 1 : 0);

/** Runs one step and answers its name if it failed. What steps print at the same time is kept apart. */
function run({ name, command }: Step, live = false): Promise<string | undefined> {
  const start = Date.now();
  const [program = '', ...args] = command;
  const child = spawn(program, args, {
    stdio: ['ignore', live ? 'inherit' : 'pipe', live ? 'inherit' : 'pipe'],
    env: { ...process.env, TZ: 'Asia/Shanghai', BUNDLE: bundle, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  });
  const output: Buffer[] = [];
  for (const stream of [child.stdout, child.stderr]) stream?.on('data', (text: Buffer) => output.push(text));
  return new Promise((done) => {
    child.on('close', (code) => {
      console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name} (${((Date.now() - start) / 1000).toFixed(1)} s)`);
      if (code !== 0 || name === 'unit tests') console.log(Buffer.concat(output).toString());
      done(code === 0 ? undefined : name);
    });
  });
}
