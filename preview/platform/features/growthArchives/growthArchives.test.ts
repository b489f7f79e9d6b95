/*
 * Tests the growth archives through the app's own request functions, with phones signed in as
 * different people. All tests share one school, so records, templates and the clock carry over
 * from one to the next. Each test therefore compares with a state it has read itself beforehand,
 * and the last two use a moment and a class that the tests before them leave alone.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openSchool } from '../../testSchool.ts';

const load = async () => ({
  ...(await import('#/screens/growthArchives/requests/archives.ts')),
  ...(await import('#/screens/growthArchives/requests/evaluation.ts')),
  ...(await import('#/screens/growthArchives/requests/moments.ts')),
  ...(await import('#/screens/growthArchives/requests/records.ts')),
  ...(await import('#/screens/growthArchives/requests/themes.ts')),
});

let school: Awaited<ReturnType<typeof openSchool>>;
beforeAll(async () => {
  // The fixed time lies within the autumn semester, so there is a current album to change and a
  // past one to refuse.
  school = await openSchool('usual', '2026-12-21 10:00');
});
afterAll(() => school.close());

/**
 * A valid record except for its album and theme, which each request adds.
 */
const record = {
  source: 1 as const,
  sourceId: '',
  sourceCreateTime: '2026-12-18 09:30:00',
  title: '第一次滑滑梯',
  content: '自己滑下来了！',
  archivesMedia: [{ resourceType: 1, url: 'https://media/slide.jpg', fileSize: 8, cover: '', sourceId: '' }],
};

test('a new record goes only into the album of its child, which is then laid out again', async () => {
  const teacher = await school.phone('teacher', load);
  const parent = await school.phone('parent', load);
  const stranger = await school.phone('joint', load);
  // The current album comes first in the parent's list, and the past one follows.
  const [own, past] = await parent.archivesList();
  const archivesId = own?.id ?? 0;
  const semesterId = (await teacher.semesterList())[1]?.semesterId ?? 0;
  const ofClass = async () => (await teacher.studentArchivesList({ semesterId, schDeptId: 101 })).studentArchives ?? [];
  const before = await ofClass();
  const [theme] = await teacher.subjectList({ semesterId, deptId: 101 });

  // These three requests fail for different reasons: no theme, another family's child, and a
  // semester that is over. None may change the album, which the status of 2 below confirms.
  await expect(teacher.addRecordApi({ ...record, archivesId, directoryId: '' })).rejects.toThrow('请选择主题');
  await expect(stranger.addRecordApi({ ...record, archivesId, directoryId: '' })).rejects.toThrow('只能查看自己的孩子');
  await expect(parent.addRecordApi({ ...record, archivesId: past?.id ?? 0, directoryId: '' })).rejects.toThrow('往期');
  expect(await teacher.archiveStatus({ archivesId })).toBe(2);
  await teacher.addRecordApi({ ...record, archivesId, directoryId: theme?.id ?? 0 });
  // 1 means that the layout is running. It ends with time, so the clock has to move on before the
  // status is 2 again.
  expect(await teacher.archiveStatus({ archivesId })).toBe(1);

  const after = await ofClass();
  // Compares the albums by position, which needs both lists in the same order.
  const changedAlbums = after.filter(({ staffNum }, index) => staffNum !== before[index]?.staffNum);
  expect(changedAlbums).toMatchObject([{ archivesId, studentName: '李沐辰' }]);
  await school.time('2026-12-21 11:00');
  expect(await teacher.archiveStatus({ archivesId })).toBe(2);
});

test('a class moment that is added twice to several albums appears once in each, and in no others', async () => {
  const teacher = await school.phone('teacher', load);
  const parent = await school.phone('parent', load);
  // The seeds import only moments 6 and 9 of a class, so number 1 is in no album yet.
  const actionId = 101001;
  const before = await teacher.getGrowthRecordInfo({ actionId });
  const children = before.notPutList?.[0]?.studentList?.slice(0, 12).map((one) => one.studentId) ?? [];
  const archivesMedia = [
    { resourceType: 1, url: 'https://media/farm.jpg', fileSize: 0, cover: '', sourceId: actionId },
  ];
  expect(before).toMatchObject({ alreadyPutNum: 0, notPutNum: 22 });

  // One child who isn't at the school makes the whole request fail: the twelve valid ones must not
  // get the moment either.
  await expect(
    teacher.batchAddActivityToStudent({ actionId, studentId: [...children, 999], archivesMedia }),
  ).rejects.toThrow('已离园');
  expect(await teacher.studentListByActivity(actionId)).toEqual([]);
  for (const _ of ['once', 'and again']) {
    await teacher.batchAddActivityToStudent({ actionId, studentId: children, archivesMedia });
  }
  const { alreadyPutNum, alreadyPutList, notPutNum } = await teacher.getGrowthRecordInfo({ actionId });
  // Of 22 children, 12 have the moment and 10 don't. Adding it twice changes neither these counts
  // nor the single picture in the first child's album.
  expect([alreadyPutNum, notPutNum]).toEqual([12, 10]);
  expect(alreadyPutList?.[0]?.studentList?.[0]).toMatchObject({ name: '李沐辰', imagesNum: 1 });

  const archivesId = (await parent.archivesList())[0]?.id ?? 0;
  const filter = { deptId: 1, archivesId, keyWords: '农场', releaseUserId: '', labelId: '', lastId: '0' };
  expect(await parent.activityListApi({ ...filter, listType: 0 })).toMatchObject([{ actionId, hasImport: 1 }]);
});

test('an evaluation report adds a page to the album, until the class changes to another template', async () => {
  const teacher = await school.phone('otherTeacher', load);
  const semesterId = (await teacher.semesterList())[1]?.semesterId ?? 0;
  const ofClass = { deptId: 202, semesterId };
  const { studentArchives = [] } = await teacher.studentArchivesList({ semesterId, schDeptId: 202 });
  const child = { deptId: 202, archivesId: studentArchives[0]?.archivesId ?? 0 };
  const pages = async () =>
    (await teacher.studentArchivesList({ semesterId, schDeptId: 202 })).studentArchives?.[0]?.totalPage;

  // This class has no template at first, so there is a code instead of answers.
  expect(await teacher.studentEvaluation(child)).toMatchObject({ code: '2000004' });
  await teacher.evalTplUpdate({ ...ofClass, evalGrade: 2 });
  const topic = (await teacher.evaluationTopic({ deptId: 202 }))[0];
  const answer = { archivesId: child.archivesId, topicId: topic?.topicId ?? 0, content: '', score: 3, grade: 2 };
  // 7 isn't an option of this topic, whose options in level 2 are 2011 to 2013.
  await expect(teacher.studentEvaluationUpdate({ ...answer, optionId: 7 })).rejects.toThrow('请选择选项');
  await teacher.studentEvaluationUpdate({ ...answer, optionId: topic?.evaluationOption?.[2]?.optionId ?? 0 });
  // Counted after the answer is saved, so the added page can only come from the report.
  const before = (await pages()) ?? 0;
  await teacher.createEvaluationReport(child);
  expect(await pages()).toBe(before + 1);

  // Another template deletes the answers and the report, and the report's page goes with them.
  await teacher.evalTplUpdate({ ...ofClass, evalGrade: 3 });
  expect(await teacher.studentEvaluation(child)).toMatchObject({ evaluationResult: [] });
  expect(await pages()).toBe(before);
});
