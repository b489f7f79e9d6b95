// Writes the path data of the icons named in src/assets/icons.json, for the kit's `Icon`. Has to run on any Node that the
// machine has.
import { existsSync, mkdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';

const require = createRequire(import.meta.url);
const list = 'src/assets/icons.json';
const table = 'src/assets/images/icons.ts';

export function drawIcons() {
  if (existsSync(table) && statSync(table).mtimeMs > statSync(list).mtimeMs) return;
  const { icons } = require('@iconify-json/ph/icons.json');
  const lines = JSON.parse(readFileSync(list, 'utf8')).map((name) => {
    const path = icons[name]?.body.match(/^<path fill="currentColor" d="([^"]+)"\/>$/)?.[1];
    if (!path) throw new Error(`${list}: the set "ph" has no icon "${name}" in one colour`);
    return `  '${name}': '${path}',\n`;
  });
  mkdirSync('src/assets/images', { recursive: true });
  writeFileSync(table, `/** On a field of 256 by 256. */\nexport const iconPaths = {\n${lines.join('')}};\n`);
}
