/*
 * Serves the transcript and the report of a recording that is over: naming the speakers,
 * correcting the text, regenerating the report and exporting files. Naming comes first: it is
 * accepted at status 6 only, and leads to 5 after a wait. Corrections go through ownResults, which
 * demands the maker and a status above 4, while exports are open to all staff. Naming and
 * regenerating both call startNextStep, so corrections are refused for the next two seconds.
 */
import { list, optional, read, record, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { exportFile, renameSpeaker } from '../../school/talks.ts';
import { findRecord, namesOf, ownRecord, resultsOf, startNextStep, statusOf } from './listening.ts';
import type { Listening } from './records.ts';
import { report } from './talk.ts';

/** The transcript and the report of a talk, and their corrections. */
export const reportRoutes = [
  staffRoute('post', '/v1/affairs/listening/:id:regenerateSummary', (call) => {
    const { world, params, body } = call;
    const found = ownRecord(call, params.id);
    const { teacherSupplement } = read(body, { teacherSupplement: optional(text('教师补充', 1000), '') });
    if (statusOf(world, found) !== 5) return refuse(409, '报告还没有生成，请稍后再试');
    // Starts again from the standard report, so earlier corrections by hand are lost. filter drops
    // an empty supplement, which would otherwise leave a line break at the end. The status is then
    // 4 for two seconds and returns to 5, as isNamed stays true.
    resultsOf(world, found).summaryContents = [report, teacherSupplement].filter(Boolean).join('\n');
    startNextStep(world, found);
  }),

  staffRoute('patch', '/v1/affairs/listening/:id/summary/content', (call) => {
    const { summaryContent } = read(call.body, { summaryContent: text('倾听内容', 20_000) });
    ownResults(call, call.params.id).summaryContents = summaryContent;
  }),

  staffRoute('patch', '/v1/affairs/listening/:id/transcript/segments/:segmentId', (call) => {
    const { segments } = ownResults(call, call.params.id);
    // An id that is not a number becomes NaN, equals no segment and ends in the 404.
    const segment = segments.find((one) => one.id === Number(call.params.segmentId));
    if (!segment) return refuse(404, '该内容不存在或已删除');
    Object.assign(segment, read(call.body, { transcriptText: text('倾听记录', 5000) }));
  }),

  staffRoute('post', '/v1/affairs/listening/:id/transcript:changeSpeaker', (call) => {
    const { segments } = ownResults(call, call.params.id);
    const { originalSpeakerLabel, newSpeakerLabel } = read(call.body, {
      originalSpeakerLabel: optional(text('原发言人'), ''),
      newSpeakerLabel: optional(text('发言人', 16), ''),
    });
    renameSpeaker(segments, originalSpeakerLabel, newSpeakerLabel);
  }),

  // Sent by the record's page on the mobile site: the name of each speaker in the transcript.
  staffRoute('put', '/v1/affairs/listening/:id/speakers', (call) => {
    const { world, params, body } = call;
    const found = ownRecord(call, params.id);
    if (statusOf(world, found) !== 6) return refuse(409, '发言人已经指认过了');
    const { names } = read(body, {
      names: list('发言人', record({ speakerLabel: text('发言人'), name: text('姓名', 16) })),
    });
    // Each segment is changed once, so two labels can be swapped in one request. Speakers missing
    // from names keep their label; if a label is listed twice, the first entry counts.
    for (const segment of resultsOf(world, found).segments)
      segment.speakerLabel =
        names.find((one) => one.speakerLabel === segment.speakerLabel)?.name ?? segment.speakerLabel;
    // Without this the status would return to 6 after the wait and never reach 5.
    found.isNamed = true;
    startNextStep(world, found);
  }),

  staffRoute('get', '/v1/affairs/listening/:id/exports/audio', ({ world, params }) => {
    // Depends on the file alone, not on the status, so a recording sent with the form can be
    // exported before the talk is over.
    const found = findRecord(world, params.id);
    return found.fileUrl
      ? { fileName: `${nameOf(world, found)}.wav`, fileUrl: found.fileUrl }
      : refuse(404, '该记录没有录音');
  }),
  ...['summary', 'transcript'].map((part) =>
    staffRoute('get', `/v1/affairs/listening/:id/exports/${part}`, ({ world, params, query }) => {
      const found = findRecord(world, params.id);
      if (statusOf(world, found) !== 5) return refuse(409, '报告还没有生成，请稍后再试');
      return exportFile(world, nameOf(world, found), query.format);
    }),
  ),
];

const nameOf = (world: World, one: Listening) => `${namesOf(world, one)}的倾听记录`;

/**
 * Status 5 and 6 both pass, so text can be corrected before the speakers are named.
 */
function ownResults(asker: Asker, id: string) {
  const found = ownRecord(asker, id);
  return statusOf(asker.world, found) > 4 ? resultsOf(asker.world, found) : refuse(409, '报告还没有生成，请稍后再试');
}
