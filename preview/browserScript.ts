import { fileURLToPath } from 'node:url';
import { build } from 'esbuild';

type Script = Uint8Array | string;
const built = new Map<string, Promise<Script>>();

/** A script for the browser with all that it imports. It is built once: when a file here changes, the preview starts anew. */
export function browserScript(file: URL, format: 'iife' | 'esm' = 'iife') {
  const script = built.get(file.href) ?? bundle(file, format);
  built.set(file.href, script);
  return script;
}

async function bundle(file: URL, format: 'iife' | 'esm'): Promise<Script> {
  const { outputFiles } = await build({
    entryPoints: [fileURLToPath(file)],
    bundle: true,
    write: false,
    format,
    target: 'esnext',
    charset: 'utf8',
    logLevel: 'silent',
  });
  return outputFiles[0]?.contents ?? '';
}
