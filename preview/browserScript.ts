import { fileURLToPath } from 'node:url';
import { build } from 'esbuild';

type Script = Uint8Array | string;
const built = new Map<string, Promise<Script>>();

/** Bundles a browser script with all its imports, once: when a file in this folder changes, the preview restarts. */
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
