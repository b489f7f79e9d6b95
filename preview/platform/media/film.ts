import { Resvg } from '@resvg/resvg-js';
import { photoSvg } from './drawings.ts';

const WIDTH = 384;
const HEIGHT = 256;
/** How long each picture stays, in seconds. */
const PICTURE_TIME = 2;

const films = new Map<string, Promise<Buffer>>();

/** A film of five pictures, of which the first shows the thing of that name. */
export function filmOf(thing: string): Promise<Buffer> {
  const film =
    films.get(thing) ?? filmOfDrawings([thing, 'balloon', 'soccer-ball', 'artist-palette', 'sunflower'].map(photoSvg));
  films.set(thing, film);
  return film;
}

/**
 * Makes an MP4 file that shows the drawings one after the other. Its H.264 blocks are uncompressed: they take more space, but
 * need no encoder.
 */
async function filmOfDrawings(drawings: string[]): Promise<Buffer> {
  // Imported here because it loads slowly and few need a film.
  const { BufferTarget, EncodedPacket, EncodedVideoPacketSource, Mp4OutputFormat, Output } = await import('mediabunny');
  const output = new Output({ format: new Mp4OutputFormat(), target: new BufferTarget() });
  const track = new EncodedVideoPacketSource('avc');
  output.addVideoTrack(track);
  await output.start();
  for (const [index, drawing] of drawings.entries()) {
    const packet = new EncodedPacket(frameOf(drawing, index), 'key', index * PICTURE_TIME, PICTURE_TIME);
    await track.add(packet, {
      decoderConfig: { codec: 'avc1.42c01e', codedWidth: WIDTH, codedHeight: HEIGHT },
    });
  }
  await output.finalize();
  return Buffer.from(output.target.buffer ?? new ArrayBuffer());
}

/** Returns a number as a text of bits, in the encoding that the H.264 standard calls ue(v). */
const code = (value: number) => {
  const bits = (value + 1).toString(2);
  return '0'.repeat(bits.length - 1) + bits;
};
const bytesOf = (bits: string) => (bits.match(/.{1,8}/g) ?? []).map((byte) => Number.parseInt(byte.padEnd(8, '0'), 2));

const START = [0, 0, 0, 1];
const sequence = [
  ...START,
  0x67,
  ...[66, 0xc0, 30], // baseline profile, level 3
  ...bytesOf(`11${code(2)}${code(0)}0${code(WIDTH / 16 - 1)}${code(HEIGHT / 16 - 1)}11001`),
];
const picture = [...START, 0x68, ...bytesOf('11001110001110001')];
const RAW_BLOCK = code(25);

function frameOf(drawing: string, index: number) {
  const { pixels } = new Resvg(drawing, { fitTo: { mode: 'width', value: WIDTH } }).render();
  // Two consecutive pictures must have different numbers.
  const header = `1${code(7)}10000${code(index % 2)}001`;
  const bytes = [...sequence, ...picture, ...START, 0x65, ...bytesOf(header + RAW_BLOCK)];
  for (let y = 0; y < HEIGHT; y += 16)
    for (let x = 0; x < WIDTH; x += 16) {
      if (x + y > 0) bytes.push(...bytesOf(RAW_BLOCK));
      bytes.push(...blockAt(pixels, x, y));
    }
  return Uint8Array.from([...bytes, 0x80]);
}

/** One block: 16 by 16 values of brightness, 8 by 8 of blue and of red. None is 0: zeros could be read as a start code. */
function blockAt(pixels: Uint8Array, left: number, top: number) {
  const plane = (step: number, base: number, red: number, green: number, blue: number) =>
    Array.from({ length: (16 / step) ** 2 }, (_, point) => {
      const x = left + ((point * step) % 16);
      const y = top + Math.floor((point * step) / 16) * step;
      const [r = 0, g = 0, b = 0] = pixels.subarray((y * WIDTH + x) * 4);
      return Math.round(base + (red * r + green * g + blue * b) / 256);
    });
  return [
    ...plane(1, 16, 65.7, 129.1, 25.1),
    ...plane(2, 128, -37.9, -74.5, 112.4),
    ...plane(2, 128, 112.4, -94.2, -18.2),
  ];
}
