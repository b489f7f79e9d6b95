import { emoji, svg } from './drawings.ts';

const covers: Record<string, [light: string, dark: string, thing: string]> = {
  green: ['#e4f2c6', '#a9cf6b', 'seedling'],
  purple: ['#efe3ff', '#c3a2ee', 'butterfly'],
  yellow: ['#fff0c9', '#f0c765', 'sun-with-face'],
  blue: ['#dcecff', '#93bdf0', 'sailboat'],
};

/** A book's cover: "green" shows that colour's usual thing, "green-bear" a bear. The thing fits into a square in the middle. */
export function bookCoverSvg(name: string): string | undefined {
  const [, colour = '', ownThing] = name.match(/^([a-z]+)-?(.*)$/) ?? [];
  const [light, dark, usualThing = ''] = covers[colour] ?? [];
  const thing = ownThing || usualThing;
  return (
    light &&
    svg(
      300,
      400,
      `<rect width="300" height="400" rx="18" fill="${dark}"/><rect x="26" width="274" height="400" rx="14" fill="${light}"/>
<path d="M26 250q70-40 140-6t134-14v156q0 14-14 14H26z" fill="#fff" opacity=".7"/>
<circle cx="163" cy="146" r="78" fill="#fff" opacity=".75"/><g transform="translate(107 90) scale(3.5)">${emoji(thing)}</g>`,
    )
  );
}
