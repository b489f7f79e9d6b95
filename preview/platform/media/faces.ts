/*
 * Composes portraits as SVG from layers on a square of 200 by 200. The kind selects a look with
 * its hair colours, hairstyles and extras; a random sequence seeded by kind and number chooses
 * colours, features and extras, while the number itself sets hairstyle and background. The shapes
 * share fixed coordinates for head, eyes and temples, so moving one means moving those fitted to
 * it.
 */
import { type Random, randomFrom } from '../core/random.ts';
import type { Kind } from '../school/names.ts';

/** A drawn face. The same kind and number always give the same one. */
export function faceSvg(kind: Kind, number: number): string {
  // The order of the picks is part of each face: hair, skin, clothes, eyes, mouth, extra. A pick
  // added or moved changes those after it, so known faces would look different.
  const random = randomFrom(kind, number);
  const look = looks[kind];
  const hair = random.pick(look.hair);
  const skin = random.pick(['#ffe3cf', '#fdd9bf', '#f9cfb0']);
  // Counting through the styles instead of picking gives neighbouring numbers different hair: girl
  // 3 gets index 3 of 5, girl 5 gets index 0 again.
  const style = look.styles[number % look.styles.length] ?? look.styles[0];
  // Steps of 5 through 8 colours reach each one before repeating: 0, 5, 2, 7, 4, 1, 6, 3. With 10
  // colours, only two would ever appear.
  const background = backgrounds[(number * 5) % backgrounds.length];
  const clothes = random.pick(clothesColors);
  const { back = '', front } = style ?? { front: '' };
  // Painted from back to front: the head covers the back hair, the fringe lies over the forehead,
  // and extras such as glasses come last. The tag has no width or height, so the picture adapts to
  // its place; `inset` in the album samples relies on the viewBox in it.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200">
<rect width="200" height="200" fill="${background}"/>
<g fill="${hair}">${back}</g>
<path d="${look.isAdult ? 'M30 200c2-34 28-46 70-46s68 12 70 46z' : 'M44 200c2-36 22-46 56-46s54 10 56 46z'}" fill="${clothes}"/>
<path d="M84 132h32v22c0 10-32 10-32 0z" fill="${skin}"/><path d="M84 140c8 9 24 9 32 0v7c-8 9-24 9-32 0z" fill="#000" opacity=".06"/>
<circle cx="55" cy="102" r="9" fill="${skin}"/><circle cx="145" cy="102" r="9" fill="${skin}"/>
<path d="M56 92c0-30 18-46 44-46s44 16 44 46c0 34-18 54-44 54S56 126 56 92z" fill="${skin}"/>
${features(random, look)}
<g fill="${hair}">${front}</g>
${look.extras ? random.pick(look.extras) : ''}
</svg>`;
}

const backgrounds = ['#ffe9d6', '#dff1ff', '#e5f6e4', '#fff3c9', '#eee6ff', '#ffe1e8', '#d9f3f1', '#f3ead9'];
const clothesColors = ['#ff9f80', '#6fb7e9', '#7ccba2', '#ffc857', '#a78bda', '#f28fa9', '#5fc3bd', '#8fa3c8'];
const dark = ['#3a2e2b', '#2c2a30', '#4b372d'];
const grey = ['#b9b6b3', '#d5d2ce', '#9c9894'];

type Look = {
  hair: string[];
  styles: { back?: string; front: string }[];
  /**
   * An empty string means no extra, and repeats act as weights: glasses are one entry in four for
   * a woman, one in three for a man.
   */
  extras?: string[];
  isOld?: boolean;
  isAdult?: boolean;
};

/**
 * An open path over the head from the left temple (54, 96) to the right one (146, 96). The fringes
 * go on with relative steps from there, and `z` closes the shape. The steps of `straight` add up
 * to -92 across and 0 down, which is exactly the left temple again.
 */
const crown = 'M54 96C48 56 70 36 100 36s52 20 46 60';
/** Each fringe completes the path `crown`, from the right temple back to the left one. */
const fringes = {
  straight: `<path d="${crown}c-2-12-6-20-10-24-24 4-48 4-72 0-4 4-8 12-10 24z"/>`,
  side: `<path d="${crown}c-3-14-10-24-20-30-16 14-44 18-64 14-3 5-6 10-8 16z"/>`,
  parted: `<path d="${crown}c-4-20-20-34-46-42-26 8-42 22-46 42z"/>`,
  spiky: `<path d="${crown}l-10-22-9 9-11-13-12 11-12-12-11 13-11-9-8 8z"/>`,
  high: `<path d="${crown}c-3-16-8-24-14-28-20-8-44-8-64 0-6 4-11 12-14 28z"/>`,
};

const bow = (color: string) =>
  `<path d="M122 50l-16-9v18zM122 50l16-9v18z" fill="${color}"/><circle cx="122" cy="50" r="4.500" fill="#fff" opacity=".8"/>`;
/**
 * The rings are centred on the eyes' x positions, 82 and 118, so eyes and glasses have to move
 * together.
 */
const glasses =
  '<g fill="none" stroke="#5b5560" stroke-width="3"><circle cx="82" cy="99" r="13"/><circle cx="118" cy="99" r="13"/><path d="M95 97c3-2 7-2 10 0"/></g>';

/**
 * Built while the module loads, so the colours, fringes, bow and glasses must be declared above
 * it.
 */
const looks: Record<Kind, Look> = {
  girl: {
    hair: dark,
    styles: [
      { back: '<circle cx="44" cy="112" r="18"/><circle cx="156" cy="112" r="18"/>', front: fringes.straight },
      { back: '<circle cx="62" cy="46" r="17"/><circle cx="138" cy="46" r="17"/>', front: fringes.parted },
      { back: '<path d="M46 96c0-40 20-60 54-60s54 20 54 60v34c0 12-108 12-108 0z"/>', front: fringes.straight },
      { back: '<path d="M138 52c30-2 34 34 20 62-2-22-10-34-24-40z"/>', front: fringes.side },
      { back: '<path d="M46 96c0-40 20-60 54-60s54 20 54 60v66H46z"/>', front: fringes.parted },
    ],
    extras: ['', bow('#ff7d9c'), bow('#ffc342'), bow('#63b8ee')],
  },
  boy: {
    hair: dark,
    styles: [{ front: fringes.straight }, { front: fringes.side }, { front: fringes.spiky }, { front: fringes.high }],
  },
  woman: {
    hair: [...dark, '#6b4632'],
    styles: [
      { back: '<path d="M44 96c0-42 22-62 56-62s56 20 56 62v72H44z"/>', front: fringes.parted },
      { back: '<path d="M46 96c0-42 20-62 54-62s54 20 54 62v36c0 12-108 12-108 0z"/>', front: fringes.side },
      { back: '<circle cx="100" cy="32" r="19"/>', front: fringes.parted },
      { back: '<path d="M136 60c34 6 30 60 12 92-8-20-14-40-14-60z"/>', front: fringes.side },
    ],
    extras: ['', '', '', glasses],
    isAdult: true,
  },
  man: {
    hair: dark,
    styles: [{ front: fringes.high }, { front: fringes.side }, { front: fringes.spiky }],
    extras: ['', '', glasses],
    isAdult: true,
  },
  grandma: {
    hair: grey,
    styles: [
      {
        back: '<circle cx="52" cy="82" r="18"/><circle cx="62" cy="56" r="20"/><circle cx="100" cy="42" r="22"/><circle cx="138" cy="56" r="20"/><circle cx="148" cy="82" r="18"/>',
        front: fringes.high,
      },
      { back: '<circle cx="100" cy="32" r="17"/>', front: fringes.parted },
    ],
    extras: ['', glasses],
    isOld: true,
    isAdult: true,
  },
  grandpa: {
    hair: grey,
    styles: [
      { front: fringes.high },
      { front: '<path d="M50 98c-4-16 0-30 8-38l6 24c-2 6-4 10-6 16zM150 98c4-16 0-30-8-38l-6 24c2 6 4 10 6 16z"/>' },
    ],
    extras: ['', glasses],
    isOld: true,
    isAdult: true,
  },
};

function features(random: Random, { isAdult, isOld }: Look) {
  // The open eyes inherit the dark fill from the group in the returned string; the closed ones
  // switch it off and draw strokes.
  const eyes = random.pick([
    '<circle cx="82" cy="100" r="5"/><circle cx="118" cy="100" r="5"/><g fill="#fff"><circle cx="84" cy="98" r="1.700"/><circle cx="120" cy="98" r="1.700"/></g>',
    '<g fill="none" stroke="#3b3436" stroke-width="4" stroke-linecap="round"><path d="M76 102c3-6 9-6 12 0M112 102c3-6 9-6 12 0"/></g>',
  ]);
  const mouth = random.pick([
    '<path d="M90 120c5 7 15 7 20 0" fill="none" stroke="#b4584f" stroke-width="3.500" stroke-linecap="round"/>',
    '<path d="M89 118h22c-1 13-21 13-22 0z" fill="#c75d57"/><path d="M92 118h16v3H92z" fill="#fff"/>',
  ]);
  const cheeks = `<g fill="#ff8f7d" opacity="${isAdult ? 0.22 : 0.4}"><circle cx="70" cy="114" r="8"/><circle cx="130" cy="114" r="8"/></g>`;
  const brows = `<g fill="none" stroke="#3b3436" opacity=".6" stroke-width="3" stroke-linecap="round"><path d="M75 88c4-3 9-3 13 0M112 88c4-3 9-3 13 0"/></g>`;
  const lines =
    '<g fill="none" stroke="#c98f74" stroke-width="2" stroke-linecap="round"><path d="M84 70h32M78 126c-2-4-2-8 0-11M122 126c2-4 2-8 0-11"/></g>';
  return `${cheeks}<g fill="#3b3436">${eyes}</g>${isAdult ? brows : ''}${mouth}${isOld ? lines : ''}`;
}
