import { randomFrom } from '../core/random.ts';
import { svg } from './drawings.ts';

/** An unreadable signature. The same number always gives the same one. */
export function signatureSvg(number: number): string {
  const random = randomFrom(number);
  let x = 30;
  let path = `M${x} ${random.between(60, 90)}`;
  for (let stroke = random.between(5, 8); stroke > 0; stroke--) {
    const next = x + random.between(22, 42);
    const [up, down] = [random.between(15, 55), random.between(90, 130)];
    path += `C${x + 20} ${up} ${next + 14} ${up} ${x + 12} ${random.between(65, 85)}S${x} ${down} ${next} ${random.between(60, 90)}`;
    x = next;
  }
  path += `q40 ${random.between(-30, 30)} ${random.between(30, 60)} -12`;
  return svg(360, 150, `<path d="${path}" fill="none" stroke="#222" stroke-width="4" stroke-linecap="round"/>`);
}
