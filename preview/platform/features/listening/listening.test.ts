/*
 * Drives the app's own request functions against a simulated school, so requests and preview
 * routes are checked together. The first test takes one record from creation through recording,
 * naming, correction and export to deletion; the second checks the list's filters. Both share one
 * school and its clock, which they move forward to let timed steps finish or to date records. The
 * first must delete its record, because the second compares whole lists.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openSchool } from '../../testSchool.ts';

/**
 * Merges the app's modules into one object; if two of them export the same name, the later one
 * wins.
 */
const load = async () => ({
  ...(await import('#/screens/listening/requests.ts')),
  ...(await import('#/screens/listening/list/filters.ts')),
  ...(await import('#/services/requestClient.ts')),
  ...(await import('#/services/serviceAddresses.ts')),
});

let school: Awaited<ReturnType<typeof openSchool>>;
// The empty scene has no seeded records, so exact lists can be expected.
beforeAll(async () => {
  school = await openSchool('empty', '2026-11-30 09:00');
});
afterAll(() => school.close());

const [boy, girl, other] = [511, 521, 541];
const photo = { name: '图片1.jpg', type: 1, url: 'https://a/b.jpg' };

test('a teacher records a talk, names its speakers, and corrects the transcript and the summary', async () => {
  const teacher = await school.phone('teacher', load);
  const colleague = await school.phone('otherTeacher', load);
  const form = { type: 2, contextDescription: '画风筝', studentIds: [boy, girl], materials: [photo] };
  // Two children require mode 2, so mode 1 is refused and no record is made.
  await expect(teacher.create({ ...form, type: 1 })).rejects.toThrow('倾听模式不正确');
  const { listeningId } = await teacher.create(form);
  // The colleague does the reading, which also shows that staff other than the maker may open a
  // record.
  const read = () => colleague.getListeningDetail({ listeningId });
  const stateOf = async () => (await read()).listening.status;

  await expect(colleague.startRecording({ listeningId })).rejects.toThrow('只有记录的发起老师');
  await teacher.startRecording({ listeningId });
  expect(await stateOf()).toBe(2);
  await expect(teacher.cancelListening({ listeningId })).rejects.toThrow('已经开始');
  await teacher.endRecording({ listeningId });
  expect(await stateOf()).toBe(4);
  // Ending sets readyTime two seconds ahead. Five minutes later the transcript is ready and, with
  // no names given yet, 4 becomes 6.
  await school.time('2026-11-30 09:05');
  expect(await stateOf()).toBe(6);
  expect((await read()).summaryContents).toBeUndefined();

  // The same request as the record's page on the mobile site sends.
  const url = teacher.eduUrl`/v1/affairs/listening/${listeningId}/speakers`;
  await teacher.requestClient({ url, method: 'put', data: { names: [{ speakerLabel: '发言人2', name: '李沐辰' }] } });
  expect(await stateOf()).toBe(4);
  await school.time('2026-11-30 09:10');
  const { segments, recording } = await read();
  expect(segments?.[1]).toMatchObject({ speakerLabel: '李沐辰' });
  expect((await school.file(recording?.fileUrl ?? '')).length).toBeGreaterThan(1000);

  const renaming = { listeningId, originalSpeakerLabel: '李沐辰', newSpeakerLabel: '沐沐' };
  await teacher.updateListenRecodeTranscriptAllSpeaker(renaming);
  // No segment has the old label any more, so repeating the request fails.
  await expect(teacher.updateListenRecodeTranscriptAllSpeaker(renaming)).rejects.toThrow('已被改名');
  await teacher.updateListeningRecodeTranscriptSegments({
    listeningId,
    segmentId: segments?.[1]?.id ?? 0,
    transcriptText: '放风筝',
  });
  await teacher.updateListeningContent({ listeningId, summaryContent: '他喜欢风筝' });
  await teacher.updateMaterials({ listeningId, materials: [photo, photo] });
  const corrected = await read();
  // toMatchObject ignores the ids that the routes add to the pictures.
  expect(corrected).toMatchObject({ summaryContents: '他喜欢风筝', materials: [photo, photo] });
  expect(corrected.segments?.[1]).toMatchObject({ speakerLabel: '沐沐', transcriptText: '放风筝' });

  await teacher.reGenerate({ listeningId, teacherSupplement: '他昨天也在找风筝' });
  // Regenerating puts the record back to 4, where deletion is refused; at 09:15 it is 5 again.
  await expect(teacher.deleteListening({ listeningId })).rejects.toThrow('不能删除');
  await school.time('2026-11-30 09:15');
  expect((await read()).summaryContents).toContain('他昨天也在找风筝');
  // Type 1 is the audio, which keeps its wav extension although pdf is asked for.
  for (const [type, extension] of [
    [1, 'wav'],
    [2, 'pdf'],
    [3, 'pdf'],
  ] as const) {
    const chosen = { listeningId, type, format: 'pdf', showSpeaker: true, showTimestamp: true } as const;
    expect((await colleague.exportListeningRecode(chosen)).fileName).toBe(`李沐辰、陈一诺的倾听记录.${extension}`);
  }
  await teacher.deleteListening({ listeningId });
  await expect(read()).rejects.toThrow('该记录不存在');
});

test('records can be filtered by child, mode, status, date and tag', async () => {
  const teacher = await school.phone('teacher', load);
  const add = async (day: string, studentIds: number[], fileUrl?: string) => {
    await school.time(`${day} 09:00`);
    const form = { type: studentIds.length > 1 ? 2 : 1, contextDescription: '', studentIds, materials: [], fileUrl };
    return (await teacher.create(form)).listeningId;
  };
  const first = await add('2027-03-01', [boy]);
  const group = await add('2027-03-02', [girl, other], 'https://a/talk.mp3');
  const third = await add('2027-03-03', [girl]);
  // Ending works without starting first. The group is then over, but its speakers stay unnamed, so
  // it does not reach 5 in this test.
  await teacher.endRecording({ listeningId: group });

  const found = async (filters: Partial<typeof teacher.noFilters>) => {
    const query = teacher.queryOf({ ...teacher.noFilters, ...filters });
    const { rows } = await teacher.getListeningList({ ...query, pageToken: '-1', perPage: 10 });
    return rows.map(({ listeningId }) => listeningId);
  };
  expect(await found({})).toEqual([third, group, first]);
  expect(await found({ studentName: '一诺' })).toEqual([third, group]);
  expect(await found({ modeType: 1 })).toEqual([third, first]);
  expect(await found({ modeType: 2 })).toEqual([group]);
  expect(await found({ statusType: 1 })).toEqual([third, first]);
  // Filter value 2 asks for records that are over, stored as 4, not for those in progress.
  expect(await found({ statusType: 2 })).toEqual([group]);
  expect(await found({ startDate: '2027-03-02' })).toEqual([third, group]);
  expect(await found({ startDate: '2027-03-01', endDate: '2027-03-02' })).toEqual([group, first]);
  // A tag matches only records with a finished report, and here there are none.
  expect(await found({ tagName: '绘画' })).toEqual([]);
});
