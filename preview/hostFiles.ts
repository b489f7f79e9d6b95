import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { browserScript } from './browserScript.ts';

type File = { type: string; body: string | Uint8Array };

/** The page's own script, style and icons. */
export async function hostFiles(path: string): Promise<File | undefined> {
  if (path === '/preview/host.js') return { type: 'text/javascript', body: await browserScript(here('host/main.ts')) };
  if (path === '/preview/host.css') return { type: 'text/css', body: await readFile(here('host/host.css')) };
  const icon = path.match(/^\/preview\/icons\/([\w-]+)\.svg$/)?.[1];
  return icon && icon in icons.icons ? { type: 'image/svg+xml', body: svg(icon) } : undefined;
}

const here = (file: string) => new URL(file, import.meta.url).pathname;

const icons: { icons: Record<string, { body: string }> } = createRequire(import.meta.url)(
  '@iconify-json/fluent-emoji-flat/icons.json',
);
const svg = (name: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32" width="64" height="64">${icons.icons[name]?.body}</svg>`;
