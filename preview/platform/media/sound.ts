const RATE = 16_000;
/** The major scale, in half tones above its first note. */
const SCALE = [0, 2, 4, 5, 7, 9, 11];

/**
 * A music box playing a tune, as a WAV file. The tune is in numbered notation: 1 to 7, 0 for a rest; "'" an octave up,
 * "," one down; each "-" adds a beat, "." half a beat, and "_" halves the note.
 */
export function soundOf(tune: string, beatsPerMinute: number): Buffer {
  const notes = [...tune.matchAll(/([0-7])([',]?)([_.-]*)/g)].map(([, step, octave, length = '']) => ({
    pitch: pitchOf(Number(step), octave),
    beats: (1 + count(length, '-') + count(length, '.') / 2) / 2 ** count(length, '_'),
  }));
  const beat = (60 / beatsPerMinute) * RATE;
  const samples = new Float32Array(Math.ceil(notes.reduce((sum, { beats }) => sum + beats, 0) * beat));
  let start = 0;
  for (const { pitch, beats } of notes) {
    if (pitch) addNote(samples, Math.round(start), pitch);
    start += beats * beat;
  }
  return wav(samples);
}

const count = (text: string, character: string) => text.split(character).length - 1;

function pitchOf(step: number, octave?: string) {
  const halfTone = SCALE[step - 1];
  if (halfTone === undefined) return 0;
  return 523.25 * 2 ** (halfTone / 12 + (octave === "'" ? 1 : octave === ',' ? -1 : 0));
}

/** Adds one note, which fades slowly. What sounds beyond the end is added at the beginning, so that the tune can loop. */
function addNote(samples: Float32Array, start: number, pitch: number) {
  for (let at = 0; at < RATE * 1.5; at++) {
    const time = at / RATE;
    const turn = 2 * Math.PI * pitch * time;
    const tone = Math.sin(turn) + 0.35 * Math.sin(2 * turn) * Math.exp(-4 * time) + 0.3 * Math.sin(turn / 2);
    const index = (start + at) % samples.length;
    samples[index] = (samples[index] ?? 0) + tone * Math.min(1, at / 60) * Math.exp(-3.2 * time) * 0.2;
  }
}

function wav(samples: Float32Array) {
  const bytes = Buffer.alloc(samples.length * 2);
  samples.forEach((sample, index) => {
    bytes.writeInt16LE(Math.round(Math.max(-1, Math.min(1, sample)) * 32_767), index * 2);
  });
  return wavFile(bytes, RATE, 2);
}

/** `bytes`: one channel, with 1 or 2 bytes a sample. */
export function wavFile(bytes: Buffer, rate: number, width: 1 | 2) {
  const head = Buffer.alloc(44);
  head.write('RIFF', 0);
  head.writeUInt32LE(36 + bytes.length, 4);
  head.write('WAVEfmt ', 8);
  head.writeUInt32LE(16, 16);
  head.writeUInt16LE(1, 20);
  head.writeUInt16LE(1, 22);
  head.writeUInt32LE(rate, 24);
  head.writeUInt32LE(rate * width, 28);
  head.writeUInt16LE(width, 32);
  head.writeUInt16LE(width * 8, 34);
  head.write('data', 36);
  head.writeUInt32LE(bytes.length, 40);
  return Buffer.concat([head, bytes]);
}
