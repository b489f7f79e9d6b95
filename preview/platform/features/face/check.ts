import { Resvg } from '@resvg/resvg-js';
import { svg } from '../../media/drawings.ts';

/**
 * How many faces are on a photo. There is no real recognition: a picture of one colour, such as a wall or a covered lens, has
 * none, any other has one.
 */
export function facesOn({ bytes, type }: { bytes: Buffer; type: string }) {
  const address = `data:${type};base64,${bytes.toString('base64')}`;
  const small = svg(8, 8, `<image width="8" height="8" preserveAspectRatio="none" href="${address}"/>`);
  const { pixels } = new Resvg(small).render();
  // Each pixel has four bytes: red, green, blue and opacity.
  const brightness = Array.from({ length: 64 }, (_, point) =>
    pixels.subarray(point * 4, point * 4 + 3).reduce((sum, color) => sum + color, 0),
  );
  return Math.max(...brightness) - Math.min(...brightness) > 60 ? 1 : 0;
}
