/*
 * Tests family tasks through the app's own request functions, against a school opened once for all
 * tests. Each `open` gives one account's view of that school, so what one user sends shows up in
 * what another reads. The clock starts at 18:00 on the evening before the task begins, and the
 * first test moves it forward with `school.time`. Data and time carry over from one test to the
 * next, so later tests compare with what they find instead of expecting an empty school.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { BabyTaskForm } from '#/screens/babyTask/requests/tasks.ts';
import { openSchool } from '../../testSchool.ts';

const load = async () => ({
  ...(await import('#/screens/babyTask/requests/tasks.ts')),
  ...(await import('#/screens/babyTask/requests/checkIns.ts')),
  ...(await import('#/screens/babyTask/requests/templates.ts')),
});

let school: Awaited<ReturnType<typeof openSchool>>;
beforeAll(async () => {
  school = await openSchool(undefined, '2026-11-30 18:00');
});
afterAll(() => school.close());

const open = (account: string) => school.phone(account, load);
const page = { page: 1, pageSize: 10 };
const form: BabyTaskForm = {
  title: '一起数星星',
  content: '晚上看看天空。',
  cover: '',
  background: '',
  status: 1,
  resource: [],
  startDate: '2026-12-01 08:00:00',
  endDate: '2026-12-04 08:00:00',
  taskCycle: 0,
  needClockinNum: 2,
  deptIds: '101,102',
  deptId: '',
  deptName: '',
  templateId: 0,
  templateCate: 0,
};

test('each child can check in once a day for a published task, and the teacher sees who has done so', async () => {
  const teacher = await open('teacher');
  const other = await open('otherTeacher');
  const mother = await open('parent');
  const father = await open('father');
  const stranger = await open('joint');

  await expect(mother.createTaskApi(form)).rejects.toThrow('只有教职工可以进行此操作');
  // The end must lie after the start: even an equal time is refused.
  await expect(teacher.createTaskApi({ ...form, endDate: form.startDate })).rejects.toThrow('结束时间不能早于开始时间');
  await expect(teacher.createTaskApi({ ...form, needClockinNum: 0 })).rejects.toThrow('打卡天数格式不正确');
  await teacher.createTaskApi(form);
  const find = async () => (await teacher.TeacherPublishList({ keyword: '数星星' }))[0];
  expect(await find()).toMatchObject({ deptName: '小一班、小二班', clockinNum: 0 });
  const taskId = (await find())?.taskId ?? 0;

  // Tells for each of the three lists whether it holds the task: none does before the start, the
  // first does while check-ins are still needed, and the second once the child has the two that
  // `needClockinNum` asks for.
  const lists = () => Promise.all([1, 2, 3].map((listType) => mother.ParentList({ ...page, listType })));
  const listed = async () => (await lists()).map((rows) => rows.some(({ id }) => id === taskId));
  const checkIn = { taskId, content: '看见了三颗', clockinResource: [] };
  expect(await listed()).toEqual([false, false, false]);
  await expect(mother.createSubmitApi(checkIn)).rejects.toThrow('任务还没有开始');

  school.time('2026-12-01 20:00');
  expect(await listed()).toEqual([true, false, false]);
  await expect(stranger.createSubmitApi(checkIn)).rejects.toThrow('该任务没有对您的班级开放');
  await expect(mother.createSubmitApi({ ...checkIn, content: ' ' })).rejects.toThrow('请填写内容');
  await mother.createSubmitApi(checkIn);
  // The limit is per child, not per user, so the mother's check-in uses up the father's for that
  // day too.
  await expect(father.createSubmitApi(checkIn)).rejects.toThrow('今天已经打过卡了');
  expect(await father.taskDetailApi({ taskId })).toMatchObject({ finishNum: 1, todayIsClockin: true, isRead: false });
  await father.taskHasRead({ taskId });

  // Only eleven hours have passed since the last check-in, but the date is new, and that is what
  // counts.
  school.time('2026-12-02 07:00');
  await father.createSubmitApi({ ...checkIn, content: '看见了五颗' });
  expect(await listed()).toEqual([false, true, false]);
  const feed = await mother.submitListApi({ ...page, taskId, type: 1 });
  expect(feed).toMatchObject([
    { content: '看见了五颗', clockinTimes: 2, relation: 1, isMyClockin: 0 },
    { content: '看见了三颗', clockinTimes: 1, relation: 2, isMyClockin: 1 },
  ]);
  const change = { content: '看见了四颗', clockinResource: [] };
  // The feed is newest first, so entry 0 is the father's and entry 1 the mother's own.
  await expect(mother.createSubmitApi({ ...change, clockinId: feed[0]?.clockinId ?? 0 })).rejects.toThrow('自己的打卡');
  // With a `clockinId` the request edits that check-in instead of adding one, so it succeeds
  // although the child has already checked in today.
  await mother.createSubmitApi({ ...change, clockinId: feed[1]?.clockinId ?? 0 });
  expect(await mother.submitListApi({ ...page, taskId, type: 2 })).toMatchObject([{ content: '看见了四颗' }]);

  const stat = async (listType: number, day: string) =>
    (await teacher.ClockinStat({ listType, taskId, day })).map(({ studentName }) => studentName);
  expect(await stat(1, '2026-12-01')).toEqual(['李沐辰']);
  expect(await stat(2, '2026-12-02')).not.toContain('李沐辰');
  // By the second day the child has both check-ins, and is the only one on this list.
  expect(await stat(3, '2026-12-02')).toEqual(['李沐辰']);
  // `[{}]` checks the length: the ranking must hold exactly one entry, whatever its fields.
  expect(await mother.familyTaskRank({ taskId })).toMatchObject({ studentRank: 1, gap: 0, deptRank: [{}] });

  // Revoking is refused once the task has begun, while `deleteTask` still works then, but not for
  // a teacher who didn't publish it.
  await expect(teacher.deleteFamilyTask({ taskId })).rejects.toThrow('任务已经开始，不能撤销');
  await expect(other.deleteTask({ taskId })).rejects.toThrow('只有发布人和园长可以删除任务');
  await teacher.deleteTask({ taskId });
  await expect(mother.taskDetailApi({ taskId })).rejects.toThrow('该任务不存在或已删除');
});

test('each user can like a check-in only once, and a reply names the person it answers', async () => {
  const teacher = await open('teacher');
  const parent = await open('parent');
  const [checkIn] = await parent.submitListApi({ ...page, taskId: 10101, type: 1 });
  const clockinId = checkIn?.clockinId ?? 0;
  const likes = async () => (await teacher.submitDetailApi({ clockinId })).likeNum;
  // The check-in may already have likes, so the test compares with this number.
  const before = await likes();
  await teacher.likeApi({ clockinId, status: 1 });
  await teacher.likeApi({ clockinId, status: 1 });
  expect(await likes()).toBe(before + 1);
  await teacher.likeApi({ clockinId, status: 2 });
  expect(await likes()).toBe(before);

  const comments = () => teacher.commentListApi({ ...page, clockinId });
  const known = (await comments()).length;
  await parent.commentApi({ clockinId, replayId: 0, content: '真棒' });
  // Comments come newest first, so the first is the one that the parent has just sent.
  const replayId = (await comments())[0]?.id ?? 0;
  await teacher.commentApi({ clockinId, replayId, content: '继续加油' });
  expect((await comments())[0]).toMatchObject({
    ...{ userName: '张老师', content: '继续加油' },
    ...{ replayUserRole: 3, replayStudentName: '李沐辰', replayRelation: 2 },
  });
  await expect(parent.deleteCommentApi({ clockinId, commentId: replayId })).rejects.toThrow('只有教职工');
  await teacher.deleteCommentApi({ clockinId, commentId: replayId });
  // Two comments were added and one deleted, so the reply outlives the comment it answers. The
  // count only works while all comments fit on one page of 10.
  expect(await comments()).toHaveLength(known + 1);
});

test('templates can be searched, filtered by age and ranked by their use', async () => {
  const teacher = await open('teacher');
  expect(await teacher.TemplateList({ keyword: '刷牙' })).toMatchObject([{ templateCateName: '生活习惯' }]);
  // The larger page matters for the second check below: on a short page, a title could be absent
  // merely because it comes later.
  const young = await teacher.TemplateList({ ...page, pageSize: 50, templateCate: 0, scope: 1 });
  expect(young.map(({ title }) => title)).toContain('自己穿鞋子');
  expect(young.map(({ title }) => title)).not.toContain('沉与浮');
  const top = await teacher.TemplateTop(page);
  // The second `map` makes a new array, so `sort` leaves the received order untouched for the
  // comparison.
  expect(top.map(({ useNum }) => useNum)).toEqual(top.map(({ useNum }) => useNum).sort((a, b) => b - a));
});
