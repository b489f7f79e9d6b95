import type { World } from '../core/world.ts';

/** What is heard in a recording, line by line: who says it, and the words. */
export type Talk = readonly (readonly [speaker: string, words: string])[];

/** A recording's transcript, which begins again with its first line until it has so many. */
export function transcriptOf(talk: Talk, length = talk.length) {
  let startOffset = 0;
  return Array.from({ length }, (_, index) => {
    const [speakerLabel, transcriptText] = talk[index % talk.length] ?? ['', ''];
    const segment = { id: index + 1, speakerLabel, transcriptText, startOffset };
    startOffset += 1000 + transcriptText.length * 200;
    return segment;
  });
}

/** Where the media host has a recording that is as long as it takes to say all that. */
export function recordingUrl({ mediaUrl }: World, talk: Talk, length = talk.length) {
  const last = transcriptOf(talk, length).at(-1);
  const seconds = last ? Math.ceil((last.startOffset + last.transcriptText.length * 200) / 1000) : 0;
  return `${mediaUrl}/production/recordings/${seconds}.wav`;
}
