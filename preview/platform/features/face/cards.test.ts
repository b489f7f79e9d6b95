import { afterAll, beforeAll, expect, test } from 'vitest';
import { openSchool } from '../../testSchool.ts';

const load = () => import('#/services/requests/terminal.ts');

let school: Awaited<ReturnType<typeof openSchool>>;
beforeAll(async () => {
  school = await openSchool();
});
afterAll(() => school.close());

test("an attendance card has one owner; parents and staff manage a child's cards, a teacher their own", async () => {
  const parent = await school.phone('parent', load);
  const stranger = await school.phone('joint', load);
  const teacher = await school.phone('teacher', load);
  const child = { id: parent.studentId, userType: 0 } as const;
  const own = { id: teacher.teacherId, userType: 1 } as const;

  await parent.bindCard({ ...child, cardList: ['1000000001'] });
  expect(await teacher.getCardList(child)).toEqual(['1000000001']);
  await expect(stranger.getCardList(child)).rejects.toThrow('只能查看自己的孩子');
  await expect(stranger.bindCard({ ...child, cardList: [] })).rejects.toThrow('只能查看自己的孩子');
  await expect(parent.getCardList(own)).rejects.toThrow('只能管理自己的考勤卡');
  await expect(teacher.bindCard({ ...own, cardList: ['1000000001'] })).rejects.toThrow('已被李沐辰使用');
  await teacher.bindCard({ ...child, cardList: [] });
  await teacher.bindCard({ ...own, cardList: ['1000000001'] });
  expect(await teacher.getCardList(own)).toEqual(['1000000001']);
});
