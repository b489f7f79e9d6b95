// Has to run on any Node that the machine has.
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';

const lists = 'src/assets/pictures';
const drawings = 'src/assets/drawings';
const images = 'src/assets/images';

/**
 * Draws the pictures named in src/assets/pictures, one list for each feature, and writes the table from which the feature
 * imports them. Skips lists that have not changed since their table was written.
 */
export async function drawPictures() {
  const tools = newest('node_modules/.package-lock.json', ...filesIn('scripts/pictures'), ...filesIn(drawings));
  const outdated = filesIn(lists).filter((list) => {
    const table = `${images}/${featureOf(list)}.ts`;
    return !existsSync(table) || !existsSync(table.slice(0, -3)) || newest(table) < Math.max(tools, newest(list));
  });
  if (outdated.length === 0) return;
  const { drawPicture } = await import('./drawPicture.mjs');
  for (const list of outdated) drawList(list, drawPicture);
}

function drawList(list, drawPicture) {
  const feature = featureOf(list);
  const pictures = Object.entries(JSON.parse(readFileSync(list, 'utf8')));
  mkdirSync(`${images}/${feature}`, { recursive: true });

  const draw = (name, picture) => {
    const file = `./${feature}/${picture.file ?? name}`;
    drawPicture(picture, `${images}/${file}`);
    return `require('${file}.png')`;
  };
  const entries = pictures.map(([name, { brand2, media, ...picture }]) => {
    if (media) return `  ${name}: \`\${settings.mediaUrl}${media}\`,\n`;
    const brand1 = draw(name, picture);
    const source = brand2 ? `(isToviBaby ? ${draw(name, { ...picture, ...brand2 })} : ${brand1})` : brand1;
    return `  get ${name}() {\n    return ${source} as ImageSourcePropType;\n  },\n`;
  });
  const imports = [
    "import type { ImageSourcePropType } from 'react-native';\n",
    pictures.some(([, { media }]) => media) && "import { settings } from '#/settings';\n",
    pictures.some(([, { brand2 }]) => brand2) && "import { isToviBaby } from '#/utils/build';\n",
  ];
  // Getters, so that a picture is loaded only when it is used. The table is written last: it shows that all pictures are drawn.
  writeFileSync(
    `${images}/${feature}.ts`,
    `// Made by scripts/pictures from ${list}.
${imports.filter(Boolean).join('')}
export const ${feature}Images = {
${entries.join('')}};
`,
  );
}

function filesIn(folder) {
  return readdirSync(folder).map((name) => `${folder}/${name}`);
}

function newest(...files) {
  return Math.max(...files.map((file) => statSync(file).mtimeMs));
}

function featureOf(list) {
  return list.slice(lists.length + 1, -'.json'.length);
}
