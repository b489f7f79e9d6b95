import { execFile } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import vm from 'node:vm';

export type Os = 'android' | 'ios';
export type Bundle = Awaited<ReturnType<typeof bundleFor>>;

/** Bundles the app as it ships for a phone, but as plain JavaScript. */
export async function bundleFor(os: Os) {
  const folder = mkdtempSync(join(tmpdir(), 'phone-'));
  const [code, map] = [join(folder, 'app.js'), join(folder, 'app.map')];
  try {
    await promisify(execFile)(
      process.execPath,
      [
        ...['node_modules/expo/bin/cli', 'export:embed', '--platform', os, '--dev', 'false', '--minify', 'false'],
        ...['--entry-file', 'tests/phone/entry.ts', '--bundle-output', code, '--sourcemap-output', map],
      ],
      { env: { ...process.env, NODE_ENV: 'production', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' } },
    ).catch(({ stderr }) => {
      throw new Error(`The app can't be bundled for ${os}.\n${stderr}`);
    });
    return {
      os,
      script: new vm.Script(readFileSync(code, 'utf8'), { filename: 'app.js' }),
      describe: describer(readFileSync(map, 'utf8')),
    };
  } finally {
    rmSync(folder, { recursive: true });
  }
}

/** Returns a function that describes an error in one line, with its place in the project's sources. */
function describer(map: string) {
  let sources: SourceMap | undefined;
  return (error: unknown) => {
    const { message = String(error), stack = '', componentStack = '' } = error as Error & { componentStack?: string };
    const [text] = message.split('\n');
    for (const [, line, column] of `${stack}\n${componentStack}`.matchAll(/app\.js:(\d+):(\d+)/g)) {
      sources ??= new SourceMap(JSON.parse(map));
      const place = sources.findOrigin(Number(line), Number(column));
      if ('fileName' in place && place.fileName.startsWith('/src/'))
        return `${text} (${place.fileName.slice(1)}:${place.lineNumber})`;
    }
    return text as string;
  };
}
