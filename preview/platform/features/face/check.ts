import { Resvg } from '@resvg/resvg-js';
import { svg } from '../../media/drawings.ts';

/**
 * How many faces are on a photo. Nobody really looks: a picture of one colour, such as a wall or a covered lens, shows
 * nobody, and any other one person.
 */
export function facesOn({ bytes, type }: { bytes: Buffer; type: string }) {
  const address = `data:${type};base64,${bytes.toString('base64')}`;
  const small = svg(8, 8, `<image width="8" height="8" preserveAspectRatio="none" href="${address}"/>`);
  // Red, green, blue and opacity of each point.
  const { pixels } = new Resvg(small).render();
  const greens = pixels.filter((_, index) => index % 4 === 1);
  return Math.max(...greens) - Math.min(...greens) > 20 ? 1 : 0;
}
