import { execFile } from 'node:child_process';
import { readFileSync, rmSync, statSync } from 'node:fs';
import { promisify } from 'node:util';
import { chromium } from '@playwright/test';
import { builtBundle } from '../../preview/bundle.ts';
import { type Bundle, startPreview } from '../../preview/server.ts';
import { chromium as executablePath } from '../chromium.ts';
import { longestTasks } from './lists.ts';
import { type Opening, openingOf, weightOf } from './opening.ts';

/**
 * Measures what opening a deep link costs, compared with the same list in a bare shell: times differ from machine to machine,
 * but their ratio hardly does. The measured app contains only the stack that is opened (`stacks.ts`). The benchmark only
 * reports: it never fails.
 */
const OPEN = 'CommonStack?initialRoute=SelectClassScreen';
const FIRST_CONTENT = '全部班级';
const RUNS = 15;

const folder = `dist/bench-${process.pid}`;
process.on('exit', () => rmSync(folder, { recursive: true, force: true }));

console.log('Building the app, and a minimal app (the shell) to compare it with …');
const entries = { app: 'index.ts', shell: 'scripts/bench/shell.tsx' };
await Promise.all([
  expo({}, 'export', '--platform', 'web', '--output-dir', `${folder}/app`),
  expo({ STACKS: 'scripts/bench/stacks.ts' }, 'export', '--platform', 'web', '--output-dir', `${folder}/opened`),
  ...Object.entries(entries).map(([name, entry]) => embed('android', entry, `${folder}/${name}.hbc`, '--bytecode')),
  embed('web', entries.shell, `${folder}/shell.js`),
]);

const browser = await chromium.launch({ executablePath, args: ['--disable-background-networking'] });
const rows: Record<string, string> = {};
const previews = {
  app: await startPreview(builtBundle(`${folder}/opened`)),
  shell: await startPreview(shellBundle(`${folder}/shell.js`)),
};
const link = ({ url }: { url: string }) => `${url}?as=teacher&open=${encodeURIComponent(OPEN)}`;
const weight = {
  app: await weightOf(browser, link(previews.app), FIRST_CONTENT),
  shell: await weightOf(browser, link(previews.shell), FIRST_CONTENT),
};
for (const [device, slowdown] of Object.entries({ '': 1, ' on a slow phone': 4 })) {
  const { app, shell } = await medians(slowdown);
  rows[`time to first content${device}`] = compare(app.firstContent, shell.firstContent, 'ms');
  rows[`script time to first content${device}`] = compare(app.scriptTime, shell.scriptTime, 'ms');
}
for (const preview of Object.values(previews)) preview.close();
rows['JavaScript sent'] = compare(weight.app.sent / 1000, weight.shell.sent / 1000, 'KB');
rows['modules evaluated'] = compare(weight.app.modules, weight.shell.modules, '');
const tasks = await longTasks(builtBundle(`${folder}/app`));
const size = (name: string) => statSync(`${folder}/${name}.hbc`).size / 1000;
rows['Android bytecode'] = compare(size('app'), size('shell'), 'KB');
await browser.close();

print(`Opening ${OPEN}, compared with the same list in the shell (medians of ${RUNS} runs)`, rows);
print('The longest task of the main thread, in a class of 2,000 children', tasks);
process.exit(0);

function print(title: string, lines: Record<string, string>) {
  const width = Math.max(...Object.keys(lines).map((name) => name.length));
  console.log(`\n${title}\n`);
  for (const [name, text] of Object.entries(lines)) console.log(`${name.padEnd(width)}  ${text}`);
}

async function longTasks(bundle: Bundle) {
  const preview = await startPreview(bundle);
  const usual = await longestTasks(browser, preview.url, 1);
  const slow = await longestTasks(browser, preview.url, 4);
  preview.close();
  const line = (name: string) =>
    `${Math.round(usual[name] ?? 0)} ms   (${Math.round(slow[name] ?? 0)} ms on a slow phone)`;
  return Object.fromEntries(Object.keys(usual).map((name) => [name, line(name)]));
}

/** App and shell take turns, so that the machine's load affects both equally. */
async function medians(slowdown: number) {
  const open = (preview: { url: string }) => openingOf(browser, link(preview), FIRST_CONTENT, slowdown);
  const runs: { app: Opening; shell: Opening }[] = [];
  for (let run = 0; run < RUNS; run++) runs.push({ app: await open(previews.app), shell: await open(previews.shell) });
  return { app: median(runs.map(({ app }) => app)), shell: median(runs.map(({ shell }) => shell)) };
}

function median(runs: Opening[]): Opening {
  const middle = (name: keyof Opening) =>
    runs.map((run) => run[name]).sort((a, b) => a - b)[runs.length >> 1] as number;
  return { firstContent: middle('firstContent'), scriptTime: middle('scriptTime') };
}

function shellBundle(file: string): Bundle {
  return {
    scripts: async () => ['/shell.js'],
    answer: (_, res) => void res.writeHead(200, { 'content-type': 'text/javascript' }).end(readFileSync(file)),
  };
}

function compare(app: number, shell: number, unit: string) {
  const number = (value: number) => `${Math.round(value)}${unit && ` ${unit}`}`;
  return `${(app / shell).toFixed(2)} ×   (${number(app)}, shell ${number(shell)})`;
}

function embed(platform: string, entry: string, output: string, ...more: string[]) {
  return expo(
    {},
    'export:embed',
    '--platform',
    platform,
    '--dev',
    'false',
    '--entry-file',
    entry,
    '--bundle-output',
    output,
    ...more,
  );
}

async function expo(more: Record<string, string>, ...args: string[]) {
  const env: NodeJS.ProcessEnv = {
    ...process.env,
    ...more,
    NODE_ENV: 'production',
    CI: '1',
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
  };
  await promisify(execFile)('expo', args, { env, maxBuffer: 1e8 });
}
