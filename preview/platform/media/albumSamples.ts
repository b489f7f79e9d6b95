/*
 * Draws album pages as SVG text. A name selects a function that stacks ready-made parts, each
 * placed by its top edge `y`, and `page` lays them over a sky, a hill and the bar for the title.
 * Nothing flows: the coordinates are absolute, so a part that grows needs new numbers for those
 * below it.
 */
import { emoji, photoSvg, svg } from './drawings.ts';
import { faceSvg } from './faces.ts';

/**
 * The background rectangle in `page` repeats this number, and many coordinates below assume its
 * middle, 335.
 */
const WIDTH = 670;

/** Sample pages of a child's album. Bars stand for the text; the app writes the title on the white bar. */
export const albumSample = (name: string): string | undefined => samples[name]?.();

/**
 * Functions, because the helpers below are constants that don't exist yet while this table is
 * built. A page is also drawn only when it is asked for.
 */
const samples: Record<string, () => string> = {
  school: () => page('#cfeaff', '#bfe6a8', 60, photo('school', 180), words(600, 5)),
  principal: () => page('#dcf6ea', '#c5ecd9', 60, face('woman', 3, 205, 180, 260), words(500, 5)),
  'teachers-1': () => page('#ffeadb', '#ffd9c2', 120, card(230, 560), face('woman', 2, 205, 270, 260), words(580, 4)),
  'teachers-2': () => page('#ffeadb', '#ffd9c2', 120, teacher(250, 2), teacher(500, 4)),
  'teachers-3': () => page('#ffeadb', '#ffd9c2', 120, teacher(230, 2), teacher(450, 4), teacher(670, 1)),
  child: () => page('#fff4d8', '#ffe3a6', 150, card(260, 540), face('girl', 3, 215, 300, 240), words(590, 3)),
  family: () => page('#ffe9ec', '#ffd0d8', 90, photo('house-with-garden', 210), words(630, 4)),
  'parents-words': () => page('#ffe9ec', '#ffd0d8', 90, card(210, 600), words(270, 6), thing('love-letter', 660)),
  'teachers-words': () => page('#e3f4ff', '#bfe0f7', 90, card(210, 600), words(270, 6), thing('sunflower', 660)),
  report: () => page('#e9edff', '#cbd5fb', 90, card(210, 600), thing('clipboard', 270), words(460, 5)),
  'report-result': () => page('#e9edff', '#cbd5fb', 90, ...['#3fdabb', '#39a6f2', '#ff6363', '#90ce54'].map(rating)),
};

/**
 * Later parts cover earlier ones, so a card must come before what lies on it.
 */
const page = (sky: string, hill: string, titleTop: number, ...parts: string[]) =>
  svg(
    WIDTH,
    948,
    `<rect width="670" height="948" fill="${sky}"/><ellipse cx="180" cy="950" rx="420" ry="90" fill="${hill}"/>
${bar(115, titleTop - 15, 440, 80, '#fff')}${parts.join('')}`,
  );

const bar = (x: number, y: number, width: number, height: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${height / 2}" fill="${fill}"/>`;

/** Lines of text as bars, the last one shorter. */
const words = (y: number, count: number, x = 115, width = 440) =>
  Array.from({ length: count }, (_, line) =>
    bar(x, y + line * 46, line === count - 1 ? width * 0.6 : width, 16, '#5b4a3f33'),
  ).join('');

const card = (y: number, height: number) =>
  `<rect x="60" y="${y}" width="550" height="${height}" rx="36" fill="#fff" fill-opacity=".7"/>`;

/** Places one drawing inside another. */
const inset = (drawing: string, x: number, y: number, width: number, height: number) =>
  drawing.replace(
    /<svg [^>]*?viewBox="([^"]+)"[^>]*>/,
    `<svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="$1">`,
  );

/**
 * The clip's id comes from `y`, so two faces on one page need different heights; with equal ids,
 * the second face would be clipped by the first one's circle.
 */
const face = (kind: 'woman' | 'girl', number: number, x: number, y: number, size: number) => {
  const [middle, radius] = [`cx="${x + size / 2}" cy="${y + size / 2}"`, size / 2];
  return `<clipPath id="face${y}"><circle ${middle} r="${radius}"/></clipPath>
<g clip-path="url(#face${y})">${inset(faceSvg(kind, number), x, y, size, size)}</g>
<circle ${middle} r="${radius}" fill="none" stroke="#fff" stroke-width="10"/>`;
};

const photo = (thing: string, y: number) =>
  `<rect x="50" y="${y - 10}" width="570" height="387" rx="24" fill="#fff"/>${inset(photoSvg(thing), 60, y, 550, 367)}`;

const thing = (name: string, y: number) => `<g transform="translate(265 ${y}) scale(4.4)">${emoji(name) ?? ''}</g>`;

const teacher = (y: number, number: number) =>
  card(y, 200) + face('woman', number, 85, y + 25, 150) + words(y + 50, 3, 265, 300);

/**
 * Cards 145 high start 165 apart, at 220, 385, 550 and 715, so the fourth ends at 860, where the
 * hill's top is. The right bar shrinks from 140 to 80. Appending `66` makes a colour 40% opaque
 * and works only with six-digit colours.
 */
const rating = (color: string, index: number) => {
  const y = 220 + index * 165;
  return (
    card(y, 145) +
    bar(90, y + 30, 130, 34, color) +
    words(y + 90, 1, 90, 480) +
    bar(430, y + 30, 140 - index * 20, 34, `${color}66`)
  );
};
