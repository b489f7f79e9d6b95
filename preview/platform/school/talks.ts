import { refuse } from '../core/reply.ts';
import type { World } from '../core/world.ts';

/** The lines of a recording: who speaks, and the words. */
export type Talk = readonly (readonly [speaker: string, words: string])[];

/** One line of a transcript; `startOffset` is in ms. */
export type Segment = { id: number; speakerLabel: string; transcriptText: string; startOffset: number };

/** The number of lines. In a large school people talk for hours: the lines begin again from the first. */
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

/** The address of a recording on the media host that is as long as the talk. */
export function recordingUrl(world: World, talk: Talk, lines?: number) {
  const last = transcriptOf(world, talk, lines).at(-1);
  const seconds = last ? Math.ceil((last.startOffset + last.transcriptText.length * 200) / 1000) : 0;
  return `${world.mediaUrl}/production/recordings/${seconds}.wav`;
}

/** Renames a speaker in all segments. */
export function renameSpeaker(segments: readonly Segment[], before: string, name: string) {
  const ownSegments = segments.filter(({ speakerLabel }) => speakerLabel === before);
  if (ownSegments.length === 0) return refuse(404, '该发言人已被改名');
  for (const segment of ownSegments) segment.speakerLabel = name;
}

/** An export of a recording as a file. It is only a sample: the name is right, but the content isn't that of the recording. */
export function exportFile({ mediaUrl }: World, name: string, format: unknown) {
  const fileName = `${name}.${format === 'pdf' ? 'pdf' : 'docx'}`;
  return { fileName, fileUrl: `${mediaUrl}/production/files/${encodeURIComponent(fileName)}` };
}
