/*
 * Builds the decorations as SVG from a table of themes. A name is split into theme and part; hills
 * and scattered icons make a head and a foot of 750 by 240, which the cover and the tile reuse at
 * a smaller scale. Fixed seeds give each theme the same arrangement, with its own colours and
 * icons.
 */
import { randomFrom } from '../core/random.ts';
import { emoji, svg } from './drawings.ts';

/** Decorations for a notice: the colour of the page, the colours of the hills at its top and bottom, and the things on them. */
export const backdrops = {
  spring: {
    title: '春日',
    page: '#fff9f2',
    hills: ['#ffdfe6', '#ffc9d6'],
    things: ['cherry-blossom', 'tulip', 'butterfly'],
  },
  books: {
    title: '书香',
    page: '#fffdf4',
    hills: ['#fdebc3', '#f8d998'],
    things: ['open-book', 'pencil', 'blue-book'],
  },
  party: {
    title: '欢聚',
    page: '#f4f8ff',
    hills: ['#dbe7ff', '#bcd2ff'],
    things: ['balloon', 'party-popper', 'wrapped-gift'],
  },
  sea: { title: '海洋', page: '#f1fbfd', hills: ['#c9eef5', '#a3deea'], things: ['fish', 'whale', 'spiral-shell'] },
  autumn: {
    title: '秋叶',
    page: '#fffaf0',
    hills: ['#fbe0bb', '#f5c98c'],
    things: ['maple-leaf', 'fallen-leaf', 'chestnut'],
  },
  night: {
    title: '星夜',
    page: '#f5f3ff',
    hills: ['#ded8fb', '#c3b9f5'],
    things: ['crescent-moon', 'glowing-star', 'sleeping-face'],
  },
};

/**
 * Width and height of each part. The scales below depend on them: 750 × .832 is the cover's 624,
 * and 750 × .256 is the tile's 192.
 */
const parts = { head: [750, 240], foot: [750, 240], tile: [192, 255], cover: [624, 882] } as const;

/** One picture of a backdrop, by a name such as "spring-head"; "tile" shows head and foot together. */
export function backdropSvg(name: string): string | undefined {
  const [which = '', part = ''] = name.split('-');
  const backdrop = backdrops[which as keyof typeof backdrops];
  const size = parts[part as keyof typeof parts];
  if (!backdrop || !size) return undefined;
  const [width, height] = size;
  const head = hills(backdrop.hills) + things(backdrop.things, 3, 20);
  // The turn by 180 degrees puts the hills at the bottom; the things stay outside the turned group
  // so that they remain upright.
  const foot = `<g transform="translate(750 240) rotate(180)">${hills(backdrop.hills)}</g>${things(backdrop.things, 5, 120)}`;
  const body = {
    head,
    foot,
    cover: `<rect width="624" height="882" fill="${backdrop.page}"/><g transform="scale(.832)">${head}<g transform="translate(0 820)">${foot}</g></g>
<circle cx="312" cy="430" r="170" fill="#fff"/><circle cx="312" cy="430" r="152" fill="${backdrop.hills[0]}"/>
<g transform="translate(216 334) scale(6)">${emoji(backdrop.things[0] ?? '')}</g>`,
    tile: `<rect width="192" height="255" fill="${backdrop.page}"/><g transform="scale(.256)">${head}<g transform="translate(0 756)">${foot}</g></g>`,
  }[part as keyof typeof parts];
  return svg(width, height, body);
}

/**
 * The far hill reaches lower and is painted first, so the near one leaves a strip of it visible.
 */
const hills = ([far = '', near = '']: string[]) =>
  `<path d="M0 0h750v150c-110 70-230 10-360 40S130 250 0 170z" fill="${far}"/>
<path d="M0 0h750v90c-150 60-250-10-400 30S90 150 0 110z" fill="${near}"/>`;

/** Scatters the things over the width, in different sizes. */
function things(names: string[], seed: number, top: number) {
  // Position and size of the things come from this one sequence, so one more call in the loop
  // changes the arrangement.
  const random = randomFrom(seed);
  return Array.from({ length: 7 }, (_, index) => {
    const x = 20 + index * 104 + random.below(30);
    const scale = 1.6 + random.below(12) / 10;
    // The names take turns: with three of them, the seven places show 0, 1, 2, 0, 1, 2, 0.
    return `<g transform="translate(${x} ${top + random.below(50)}) scale(${scale})">${emoji(names[index % names.length] ?? '')}</g>`;
  }).join('');
}
