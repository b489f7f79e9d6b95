import { afterAll, beforeAll, expect, test } from 'vitest';
import { openSchool } from '../../testSchool.ts';

const load = async () => ({
  ...(await import('#/screens/commBook/requests/periods.ts')),
  ...(await import('#/screens/commBook/requests/items.ts')),
  ...(await import('#/screens/commBook/requests/reviews.ts')),
});

let school: Awaited<ReturnType<typeof openSchool>>;
beforeAll(async () => {
  school = await openSchool(undefined, '2026-12-10 09:00');
});
afterAll(() => school.close());

const classId = 101;
const term = { year: 2026, type: 1 };
const child = 511;
const words = { behave: {}, imgs: '', temp_id: '', content: '进步很大' };

/** Creates a period for the class and returns its id. */
async function begin(teacher: Awaited<ReturnType<typeof load>>, name: string) {
  const days = { startDate: '2026-12-10', endDate: '2026-12-20' };
  await teacher.createPeriod({ ...term, ...days, classId, name });
  const { list = [] } = await teacher.getPeriodsList({ ...term, classId });
  return list.find((period) => period.name === name)?.period_id ?? '';
}

test("a family sees the teacher's review once it is sent, and only then does it count as finished", async () => {
  const teacher = await school.phone('teacher', load);
  const mother = await school.phone('parent', load);
  const periodId = await begin(teacher, '送出');
  const review = { periodId, studentId: child, behaveType: 1 };
  const counts = async () => {
    const { list = [] } = await teacher.getPeriodsList({ ...term, classId });
    const { sch_finish_numb, home_finish_numb } = list.find(({ period_id }) => period_id === periodId) ?? {};
    return [sch_finish_numb, home_finish_numb];
  };
  const stateAtHome = async () => {
    const groups = await teacher.getPeriodDetail({ periodId, behaveType: 3 });
    return groups.find(({ list }) => list.some(({ student_id }) => student_id === child))?.type;
  };

  await teacher.createComment({ ...words, periodId, studentIds: [child] });
  await mother.readReport({ periodId });
  expect(await mother.getCommentDetail(review)).toMatchObject([{ content: '', is_review: 0 }]);
  expect([await counts(), await stateAtHome()]).toEqual([[0, 0], 0]);

  await teacher.batchSend({ periodId, studentIds: [child] });
  expect(await mother.getCommentDetail(review)).toMatchObject([{ content: '进步很大', is_review: 1 }]);
  await mother.readReport({ periodId });
  expect([await counts(), await stateAtHome()]).toEqual([[1, 0], 11]);
  await mother.createComment({ ...words, periodId });
  expect([await counts(), await stateAtHome()]).toEqual([[1, 1], 12]);
});

test("a review can't overwrite one written meanwhile, but the same review can be sent twice", async () => {
  const teacher = await school.phone('teacher', load);
  const principal = await school.phone('principal', load);
  const mother = await school.phone('parent', load);
  const father = await school.phone('father', load);
  const periodId = await begin(teacher, '两人');
  const [first, second] = (await teacher.getPeriodDetail({ periodId, behaveType: 1 }))[0]?.list ?? [];
  const studentIds = [first, second].map((student) => student?.student_id ?? 0);

  await principal.createComment({ ...words, periodId, studentIds: studentIds.slice(0, 1) });
  await expect(teacher.createComment({ ...words, periodId, studentIds })).rejects.toThrow(
    `${first?.student_name}已有点评，请移除后再提交`,
  );
  const own = { ...words, periodId, studentIds: studentIds.slice(1) };
  for (const _ of [1, 2]) await teacher.createComment(own);
  await expect(teacher.createComment({ ...own, content: '在另一台手机上写的' })).rejects.toThrow('已有点评');

  await mother.createComment({ ...words, periodId });
  await expect(father.createComment({ ...words, periodId })).rejects.toThrow('家人已填写');
  await father.updateComment({ ...words, periodId, content: '爸爸改过' });
  const atHome = { periodId, studentId: child, behaveType: 3 };
  expect(await mother.getCommentDetail(atHome)).toMatchObject([{ content: '爸爸改过' }]);
});

test('a deleted item stays in the reviews that have rated it', async () => {
  const principal = await school.phone('principal', load);
  const periodId = await begin(principal, '旧项');
  const of = { gradeRealType: 1, behaveType: 1 };
  const { code } = await principal.createAssessmentsItem({ ...of, name: '会自己系鞋带', type: 1 });
  const { items } = await principal.getGradeSetting({ gradeId: 100, gradeType: 0, behaveType: 1 });
  const codes = items.filter((item) => item.is_chose === 1 || item.code === code).map((item) => item.code);
  await principal.updateGradeSetting({ ...of, gradeId: 100, codeStr: codes.join() });
  await principal.createComment({ ...words, periodId, studentIds: [child], behave: { [code]: 4 } });

  await principal.deleteAssessmentsItem({ code });
  const names = (await principal.getCheckList({ periodId })).map(({ name }) => name);
  expect(names).toHaveLength(codes.length - 1);
  const [review] = await principal.getCommentDetail({ periodId, studentId: child, behaveType: 1 });
  expect(review?.behave_list.filter(({ score }) => score)).toEqual([{ code, name: '会自己系鞋带', score: 4 }]);
  await expect(principal.deleteAssessmentsItem({ code: 1111 })).rejects.toThrow('只能删除自定义的点评项');
});

test("a period must lie within its term, and teachers of other classes can't delete it", async () => {
  const teacher = await school.phone('teacher', load);
  const stranger = await school.phone('otherTeacher', load);
  const create = (startDate: string, endDate: string) =>
    teacher.createPeriod({ ...term, classId, name: '一期', startDate, endDate });
  await expect(create('2026-08-20', '2026-09-20')).rejects.toThrow('须在所选学期内');
  await expect(create('2026-12-20', '2026-12-10')).rejects.toThrow('不能早于开始时间');
  await expect(stranger.deletePeriod({ periodId: 10101 })).rejects.toThrow('只能查看自己班级');
});
