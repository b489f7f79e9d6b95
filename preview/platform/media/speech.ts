import { wavFile } from './sound.ts';

/** Samples per second: low, because a recording can last for hours. */
const RATE = 4000;

const speeches = new Map<number, Buffer>();

/** A recording of that length that sounds like people talking behind a wall. */
export function speechOf(seconds: number) {
  const existing = speeches.get(seconds);
  if (existing) return existing;
  const speech = wavFile(Buffer.alloc(seconds * RATE, twoVoices()), RATE, 1);
  speeches.set(seconds, speech);
  return speech;
}

/** Eight seconds of two people who speak in turn. */
function twoVoices() {
  let turns = 0;
  return Buffer.from(
    Uint8Array.from({ length: 8 * RATE }, (_, at) => {
      const time = at / RATE;
      const syllable =
        Math.max(0, Math.sin(2 * Math.PI * 2.5 * time)) * Math.max(0, Math.sin((Math.PI * time) / 2) ** 2);
      turns += ((time < 4 ? 140 : 210) + 25 * Math.sin(2 * Math.PI * 0.75 * time)) / RATE;
      const tone = Math.sin(2 * Math.PI * turns) + 0.6 * Math.sin(4 * Math.PI * turns);
      return 128 + Math.round(50 * syllable * tone);
    }),
  );
}
