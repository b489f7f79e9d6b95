import { afterAll, beforeAll, expect, test } from 'vitest';
import { openSchool } from '../../testSchool.ts';

const load = async () => ({
  ...(await import('#/screens/growthArchives/requests/archives.ts')),
  ...(await import('#/screens/growthArchives/requests/records.ts')),
  ...(await import('#/screens/growthArchives/requests/themes.ts')),
});

let school: Awaited<ReturnType<typeof openSchool>>;
beforeAll(async () => {
  school = await openSchool('usual', '2026-12-21 10:00');
});
afterAll(() => school.close());

const record = {
  source: 1 as const,
  sourceId: '',
  sourceCreateTime: '2026-12-18 09:30:00',
  title: '第一次滑滑梯',
  content: '自己滑下来了！',
  archivesMedia: [{ resourceType: 1, url: 'https://media/slide.jpg', fileSize: 8, cover: '', sourceId: '' }],
};

test('a record reaches one album alone, which is laid out anew', async () => {
  const teacher = await school.phone('teacher', load);
  const parent = await school.phone('parent', load);
  const stranger = await school.phone('joint', load);
  const [own, past] = await parent.archivesList();
  const archivesId = own?.id ?? 0;
  const semesterId = (await teacher.semesterList())[1]?.semesterId ?? 0;
  const ofClass = async () => (await teacher.studentArchivesList({ semesterId, schDeptId: 101 })).studentArchives ?? [];
  const before = await ofClass();
  const [theme] = await teacher.subjectList({ semesterId, deptId: 101 });

  await expect(teacher.addRecordApi({ ...record, archivesId, directoryId: '' })).rejects.toThrow('请选择主题');
  await expect(stranger.addRecordApi({ ...record, archivesId, directoryId: '' })).rejects.toThrow('只能查看自己的孩子');
  await expect(parent.addRecordApi({ ...record, archivesId: past?.id ?? 0, directoryId: '' })).rejects.toThrow('往期');
  expect(await teacher.archiveStatus({ archivesId })).toBe(2);
  await teacher.addRecordApi({ ...record, archivesId, directoryId: theme?.id ?? 0 });
  expect(await teacher.archiveStatus({ archivesId })).toBe(1);

  const after = await ofClass();
  const grown = after.filter(({ staffNum }, index) => staffNum !== before[index]?.staffNum);
  expect(grown).toMatchObject([{ archivesId, studentName: '李沐辰' }]);
  await school.time('2026-12-21 11:00');
  expect(await teacher.archiveStatus({ archivesId })).toBe(2);
});
