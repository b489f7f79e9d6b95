import { spawn } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import { basename, dirname } from 'node:path';

/** Writes what a host app embeds: the code as Hermes bytecode, its source map, and the pictures. */
const platforms = {
  android: { bundle: 'dist/android/assets/index.android.bundle', pictures: 'dist/android/res' },
  ios: { bundle: 'dist/ios/main.jsbundle', pictures: 'dist/ios' },
};

const results = await Promise.all(
  Object.entries(platforms).map(async ([platform, { bundle, pictures }]) => {
    rmSync(`dist/${platform}`, { recursive: true, force: true });
    mkdirSync(dirname(bundle), { recursive: true });
    mkdirSync(pictures, { recursive: true });
    const map = `dist/${basename(bundle)}.map`; // by this name the uploader finds the script's source map
    const code = await run([
      ...['export:embed', '--platform', platform, '--dev', 'false', '--bytecode', '--entry-file', 'index.ts'],
      ...['--bundle-output', bundle, '--sourcemap-output', map, '--assets-dest', pictures],
    ]);
    if (code === 0) console.log(`${bundle}  ${(statSync(bundle).size / 1e6).toFixed(1)} MB`);
    return code;
  }),
);

const unset = [...readFileSync('src/settings.ts', 'utf8').matchAll(/process\.env\.(EXPO_PUBLIC_\w+)/g)]
  .map((match) => match[1] as string)
  .filter((name) => process.env[name] === undefined);
if (unset.length > 0)
  console.log(
    `\nThese environment variables aren't set, so the app uses the preview's values for them:\n  ${unset.join('\n  ')}`,
  );
process.exit(Math.max(...results));

function run(args: string[]): Promise<number> {
  const env: NodeJS.ProcessEnv = { ...process.env, NODE_ENV: 'production', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
  const child = spawn('expo', args, { env, stdio: ['ignore', 'pipe', 'inherit'] });
  let output = '';
  child.stdout.on('data', (text) => {
    output += text;
  });
  return new Promise((done) =>
    child.on('close', (code) => {
      if (code !== 0) console.error(output);
      done(code ?? 1);
    }),
  );
}
