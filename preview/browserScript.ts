import { build } from 'esbuild';

/** A script for the browser with all that it imports. It is made anew for each request: that takes a few milliseconds. */
export async function browserScript(file: string, format: 'iife' | 'esm' = 'iife') {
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
