import { readFile } from 'node:fs/promises';
import { browserScript } from './browserScript.ts';
import { emoji } from './platform/media/drawings.ts';

type File = { type: string; body: string | Uint8Array };

/** The script, style and icons of the preview's page, and the files that its PDF viewer and code reader load. */
export async function hostFiles(path: string): Promise<File | undefined> {
  if (path === '/preview/host.js') return { type: 'text/javascript', body: await browserScript(here('host/main.ts')) };
  if (path === '/preview/host.css') return { type: 'text/css', body: await readFile(here('host/host.css')) };
  if (path === '/preview/codes.js')
    return { type: 'text/javascript', body: await browserScript(here('host/codes.ts'), 'esm') };
  if (path === '/preview/zxing_full.wasm') return { type: 'application/wasm', body: await readFile(codesWasm) };
  const part = path.match(/^\/preview\/pdfjs\/([\w/.-]+)$/)?.[1];
  if (part) {
    const type = part.endsWith('.mjs') ? 'text/javascript' : 'application/octet-stream';
    return { type, body: await readFile(here(`../node_modules/pdfjs-dist/${part}`)) };
  }
  const icon = path.match(/^\/preview\/icons\/([\w-]+)\.svg$/)?.[1];
  const drawing = icon && emoji(icon);
  return drawing ? { type: 'image/svg+xml', body: svg(drawing) } : undefined;
}

const codesWasm = new URL(import.meta.resolve('zxing-wasm/full/zxing_full.wasm'));
const here = (file: string) => new URL(file, import.meta.url);

const svg = (drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32" width="64" height="64">${drawing}</svg>`;
