import { afterAll, beforeAll, expect, test } from 'vitest';
import { openSchool } from '../../testSchool.ts';

const load = async () => ({
  ...(await import('#/screens/entrust/requests.ts')),
  ...(await import('#/services/requests/school.ts')),
});

let school: Awaited<ReturnType<typeof openSchool>>;
beforeAll(async () => {
  school = await openSchool();
});
afterAll(() => school.close());

const page = { page: 1, pageSize: 30 };

test("a parent's note reaches the teachers of the class, and the parent sees that it was read", async () => {
  const parent = await school.phone('parent', load);
  const teacher = await school.phone('teacher', load);
  const stranger = await school.phone('joint', load);
  const { studentId } = parent;
  const { classInfo } = await parent.getStudentDetail(studentId);

  await expect(parent.apiAddEntrust({ studentId, content: '水'.repeat(101) })).rejects.toThrow('不能超过100个字');
  await expect(stranger.apiAddEntrust({ studentId, content: '多喝水' })).rejects.toThrow('只能查看自己的孩子');
  await parent.apiAddEntrust({ studentId, content: '请提醒多喝水' });

  const [note] = await teacher.apiGetEntrustList({ ...page, id: classInfo?.classId ?? '' });
  expect(note).toMatchObject({ studentName: '李沐辰', relation: 2, content: '请提醒多喝水', readStatus: 0 });
  const entrustId = note?.entrustId ?? 0;
  await expect(stranger.apiGetEntrustDetail({ entrustId })).rejects.toThrow('只能查看自己的孩子');
  expect(await teacher.apiGetEntrustDetail({ entrustId })).toMatchObject({ studentDept: '小班-小一班' });

  const own = () => parent.apiGetEntrustList({ ...page, id: studentId });
  expect((await own())[0]).toMatchObject({ entrustId, readStatus: 1 });
  await expect(teacher.apiDelEntrustItem({ entrustId })).rejects.toThrow('只有家长可以进行此操作');
  await parent.apiDelEntrustItem({ entrustId });
  expect((await own()).some((one) => one.entrustId === entrustId)).toBe(false);
});
