import { build } from 'esbuild';

type Script = Uint8Array | string;
const built = new Map<string, Promise<Script>>();

/** A script for the browser with all that it imports. It is built once: when a file here changes, the preview starts anew. */
export function browserScript(file: string, format: 'iife' | 'esm' = 'iife') {
  const script = built.get(file) ?? bundle(file, format);
  built.set(file, script);
  return script;
}

async function bundle(file: string, format: 'iife' | 'esm'): Promise<Script> {
  const { outputFiles } = await build({
    entryPoints: [file],
    bundle: true,
    write: false,
    format,
    target: 'esnext',
    charset: 'utf8',
    logLevel: 'silent',
  });
  return outputFiles[0]?.contents ?? '';
}
