import { createRequire } from 'node:module';
import { randomFrom } from '../core/random.ts';

type Icons = { icons: Record<string, { body: string }> };

/** The SVG content of a coloured icon of the set fluent-emoji-flat, 32 by 32. */
export function emoji(name: string): string | undefined {
  // The file has nine megabytes: it is read when the first picture is needed.
  const { icons }: Icons = createRequire(import.meta.url)('@iconify-json/fluent-emoji-flat/icons.json');
  return icons[name]?.body;
}

export const svg = (width: number, height: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`;

/** One thing on a coloured square with round corners. */
export const iconSvg = (name: string, background = '#fff1d6') =>
  svg(
    200,
    200,
    `<rect width="200" height="200" rx="44" fill="${background}"/><g transform="translate(36 36) scale(4)">${emoji(name) ?? ''}</g>`,
  );

/** The preview's photos: a landscape with one thing in the middle. */
export function photoSvg(name: string) {
  const random = randomFrom(name);
  const [sky, far, near] = random.pick([
    ['#cfeaff', '#bfe3b4', '#8fcf94'],
    ['#ffe7c9', '#ffd59a', '#f5b971'],
    ['#e3ddff', '#c9d8f5', '#9fc0e8'],
    ['#d9f5ee', '#a9e2cf', '#79cbb4'],
    ['#ffe0e6', '#ffc9c0', '#f7a8a0'],
  ]);
  const sun = 90 + random.below(420);
  const hill = 40 + random.below(80);
  return svg(
    600,
    400,
    `<rect width="600" height="400" fill="${sky}"/>
<circle cx="${sun}" cy="84" r="36" fill="#fff" opacity=".75"/>
<g fill="#fff" opacity=".6"><ellipse cx="${600 - sun}" cy="110" rx="56" ry="14"/><ellipse cx="${620 - sun}" cy="98" rx="30" ry="16"/></g>
<path d="M0 ${300 - hill}C120 ${220 - hill} 220 ${330 - hill} 340 ${290 - hill}S520 ${220 - hill} 600 ${280 - hill}V400H0z" fill="${far}"/>
<path d="M0 320c140-60 260 10 380-14s160-40 220-20v114H0z" fill="${near}"/>
<ellipse cx="300" cy="330" rx="96" ry="14" opacity=".12"/>
<g transform="translate(204 142) scale(6)">${emoji(name) ?? ''}</g>`,
  );
}

/** A sheet of paper with a coloured band: the icon of a kind of file. */
export const fileSvg = (label: string, color: string) =>
  svg(
    80,
    80,
    `<path d="M16 8h34l16 16v44a4 4 0 0 1-4 4H16a4 4 0 0 1-4-4V12a4 4 0 0 1 4-4z" fill="#f1f4fa"/>
<path d="M50 8l16 16H54a4 4 0 0 1-4-4z" fill="#d5dceb"/><rect x="12" y="36" width="54" height="24" fill="${color}"/>
<text x="39" y="53" fill="#fff" font-family="sans-serif" font-size="15" font-weight="700" text-anchor="middle">${label}</text>`,
  );
