import { type ChildProcess, spawn } from 'node:child_process';
import { constants, setPriority } from 'node:os';

export type Step = {
  name: string;
  command: string[];
  /** Runs with a lower priority than the other steps. */
  hasLowPriority?: boolean;
};

/** The checks that find mistakes within seconds. */
export const checks: Step[] = [
  { name: 'types, web', command: ['tsc', '--noEmit'] },
  { name: 'types, android', command: ['tsc', '--noEmit', '-p', 'tsconfig.android.json'] },
  { name: 'types, ios', command: ['tsc', '--noEmit', '-p', 'tsconfig.ios.json'] },
  { name: 'lint', command: ['biome', 'check', '--error-on-warnings'] },
  { name: 'source', command: [process.execPath, 'scripts/checkSource.ts'] },
  { name: 'packages', command: [process.execPath, 'scripts/checkPackages.ts'] },
];

/** Runs steps in parallel and returns the names of those that failed. Their outputs aren't mixed. */
export async function runAll(steps: Step[]) {
  const failed = await Promise.all(steps.map((step) => run(step)));
  return failed.filter((name) => name !== undefined);
}

/** The lines printed so far. The type checks for browser and phones mostly find the same errors, which are printed once. */
const printedLines = new Set<string>();
function printNewLines(printed: string) {
  const lines = printed.split('\n');
  const newLines = lines.filter((line) => line.trim() === '' || !printedLines.has(line)).join('\n');
  for (const line of lines) printedLines.add(line);
  if (newLines.trim()) console.log(`${newLines.trimEnd()}\n`);
}

const children: ChildProcess[] = [];
process.on('exit', () => {
  for (const child of children) child.kill(); // otherwise they would go on running
});

/** Runs one step and returns its name if it failed. */
export function run({ name, command, hasLowPriority }: Step, isLive = false): Promise<string | undefined> {
  const start = Date.now();
  const [program = '', ...args] = command;
  const output = isLive ? 'inherit' : 'pipe';
  const child = spawn(program, args, { stdio: ['ignore', output, output] });
  children.push(child);
  if (hasLowPriority && child.pid) setPriority(child.pid, constants.priority.PRIORITY_BELOW_NORMAL);
  const printed: Buffer[] = [];
  for (const stream of [child.stdout, child.stderr]) stream?.on('data', (text: Buffer) => printed.push(text));
  return new Promise((done) => {
    child.on('close', (code) => {
      console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name} (${((Date.now() - start) / 1000).toFixed(1)} s)`);
      if (code !== 0 || name === 'unit tests') printNewLines(Buffer.concat(printed).toString());
      done(code === 0 ? undefined : name);
    });
  });
}

/** Prints which steps failed, and exits with 1 if there are any, otherwise with 0. */
export function end(failed: string[]): never {
  if (failed.length > 0) console.error(`\nFailed: ${failed.join(', ')}`);
  process.exit(failed.length > 0 ? 1 : 0);
}
