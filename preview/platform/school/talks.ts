import { refuse } from '../core/reply.ts';
import type { World } from '../core/world.ts';

/** What is heard in a recording, line by line: who says it, and the words. */
export type Talk = readonly (readonly [speaker: string, words: string])[];

/** What one person says at a stretch. */
export type Segment = { id: number; speakerLabel: string; transcriptText: string; startOffset: number };

/** How many lines are heard. In a large school people talk for hours: they begin again with the first line. */
const linesOf = ({ scene }: World, talk: Talk) => (scene === 'large' ? 1500 : talk.length);

export function transcriptOf(world: World, talk: Talk, lines = linesOf(world, talk)): Segment[] {
  let startOffset = 0;
  return Array.from({ length: lines }, (_, index) => {
    const [speakerLabel, transcriptText] = talk[index % talk.length] ?? ['', ''];
    const segment = { id: index + 1, speakerLabel, transcriptText, startOffset };
    startOffset += 1000 + transcriptText.length * 200;
    return segment;
  });
}

/** Where the media host has a recording that is as long as it takes to say all that. */
export function recordingUrl(world: World, talk: Talk, lines?: number) {
  const last = transcriptOf(world, talk, lines).at(-1);
  const seconds = last ? Math.ceil((last.startOffset + last.transcriptText.length * 200) / 1000) : 0;
  return `${world.mediaUrl}/production/recordings/${seconds}.wav`;
}

/** Gives a speaker another name wherever something is said. */
export function renameSpeaker(segments: readonly Segment[], before: string, name: string) {
  const own = segments.filter(({ speakerLabel }) => speakerLabel === before);
  if (own.length === 0) return refuse(404, '该发言人已被改名');
  for (const segment of own) segment.speakerLabel = name;
}

/** What was made of a recording, as a file. It is a sample: it has that name, and nothing of what was said. */
export function exported({ mediaUrl }: World, name: string, format: unknown) {
  const fileName = `${name}.${format === 'pdf' ? 'pdf' : 'docx'}`;
  return { fileName, fileUrl: `${mediaUrl}/production/files/${encodeURIComponent(fileName)}` };
}
