import type { Page } from '@playwright/test';
import type { BabyTask } from '#/screens/babyTask/requests/tasks';
import { checkIn, publishTask } from './babyTasks';
import { expect, test } from './preview';
import { press, pressBackKey, sees, tap, visitOtherPage, waitForNoToast } from './userActions';

const path = '/v1/interaction/familyTask';
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();

test('a parent finds a task, checks in once today, and can check in again after midnight', async ({ page, world }) => {
  await publishTask(world);
  await world.open({ as: 'parent', open: 'BabyTaskStack' });
  await sees(page, '新任务');
  await sees(page, /^3天后截止.*0\/2$/);
  await tap(page, '一起数星星');
  await sees(page, '0人参与');
  await press(page, '去完成第1次');
  await page.getByPlaceholder('快来记录宝贝打卡瞬间吧~').fill('看见了三颗');
  await press(page, '提交');
  await press(page, '关闭'); // closes the praise
  await sees(page, '看见了三颗');
  await expect(button(page, '今日已打卡')).toBeDisabled();

  await press(page, '查看我的打卡');
  await sees(page, '3天内完成2次打卡');
  await sees(page, '看见了三颗');
  await press(page, '返回');
  await press(page, '查看排行');
  await sees(page, /^打卡次数:1次$/); // the first in the ranking isn't told how many are missing
  await press(page, '返回');
  await expect(button(page, '关闭')).toHaveCount(0);

  await press(page, '返回');
  await sees(page, '已打卡');
  await expect(page.getByText('新任务')).toHaveCount(0);
  await tap(page, '一起数星星');
  await expect(button(page, '今日已打卡')).toBeVisible();
  await world.time('2026-12-01 23:59:58');
  await expect(button(page, '去完成第2次')).toBeVisible();
  await world.time('2026-12-04 07:59:58');
  await expect(button(page, '已结束')).toBeVisible();
  await sees(page, '已截止');
});

test('families and teachers like and comment on a check-in, and rude words are deleted', async ({
  page: father,
  context,
  world,
}) => {
  const taskId = await publishTask(world);
  const clockinId = await checkIn(world, 'parent', taskId);
  const comment = (page: Page) => page.getByPlaceholder(/^(请输入评论内容|回复: .*)$/);

  await test.step("the father likes a check-in in the list, and removes the like on the check-in's own page", async () => {
    await world.open({ as: 'father', open: `BabyTaskStack?initialRoute=SubmitListScreen&taskId=${taskId}` }, father);
    await press(father, '关闭'); // closes the message that the child has checked in today
    await press(father, '点赞');
    await press(father, '评论');
    await press(father, '取消点赞');
    await expect(button(father, '点赞')).toHaveText('0');
    await press(father, '返回');
    await expect(button(father, '点赞')).toHaveText('0');
  });

  await test.step('he comments on it', async () => {
    await press(father, '评论');
    await press(father, '评论');
    await waitForNoToast(father);
    await press(father, '发表');
    await sees(father, '请填写评论');
    await comment(father).fill('真不错');
    await world.faults({ path: '*/comment', status: 500, times: 1 });
    await press(father, '发表');
    await sees(father, '系统错误，请稍后再试');
    await expect(comment(father)).toHaveValue('真不错');
    await expect(button(father, '发表')).toHaveAttribute('aria-busy', 'false');
    const countViews = async () => {
      const events = await world.hostCalls('sendSensorsAnalytics', father);
      return events.filter(({ args }) => String(args[0]).includes('homework_doneOK_view')).length;
    };
    const before = await countViews();
    await press(father, '发表');
    await sees(father, '真不错');
    await expect(button(father, '评论')).toHaveText('1');
    await expect(comment(father)).toBeHidden();
    expect(await countViews()).toBe(before); // the task below is reloaded, which doesn't count as a view
  });

  await test.step("a like in the list also shows on the check-in's own page, and the other way round", async () => {
    await press(father, '点赞');
    await expect(button(father, '取消点赞')).toHaveText('1');
    const returnToList = async () => {
      await press(father, '返回');
      await expect(button(father, '分享')).toHaveCount(0);
    };
    await returnToList();
    await press(father, '取消点赞');
    await expect(button(father, '点赞')).toHaveText('0');
    await press(father, '评论');
    await expect(button(father, '分享')).toBeVisible();
    await press(father, '点赞');
    await expect(button(father, '取消点赞')).toHaveText('1');
    await returnToList();
    await expect(button(father, '取消点赞')).toHaveText('1');
  });

  const rude = { replayId: 0, content: '真难看', clockinId };
  await world.as('father').post(`${path}/comment`, rude);
  const teacher = await context.newPage();
  const detail = `BabyTaskStack?initialRoute=SubmitDetailScreen&clockinId=${clockinId}`;

  await test.step('a teacher deletes rude words, and answers the father', async () => {
    await world.open({ as: 'teacher', open: detail }, teacher);
    await teacher.getByText('真难看').click({ delay: 800 });
    await sees(teacher, '确认要删除此条评论?');
    await press(teacher, '确定');
    await expect(teacher.getByText('真难看')).toHaveCount(0);
    await tap(teacher, '真不错');
    await expect(comment(teacher)).toHaveAttribute('placeholder', '回复: 李沐辰爸爸');
    await comment(teacher).fill('谢谢支持');
    await press(teacher, '发表');
    await sees(teacher, '回复李沐辰爸爸: 谢谢支持');
  });

  await test.step('her text is kept when the comment that she answers has been deleted', async () => {
    const reply = await world
      .as('father')
      .post<object, { id: number }>(`${path}/comment`, { clockinId, content: '不客气' });
    await visitOtherPage(teacher);
    await tap(teacher, '不客气');
    await comment(teacher).fill('明天见');
    await world.as('teacher').post(`${path}/comment/del`, { clockinId, commentId: reply.id });
    await press(teacher, '发表');
    await sees(teacher, '该评论已删除');
    await expect(comment(teacher)).toHaveCount(0);
    await press(teacher, '评论');
    await expect(comment(teacher)).toHaveValue('明天见');
    await world.faults({ path: '*/comment', lose: true, times: 1 });
    await press(teacher, '发表');
    await sees(teacher, '明天见');
    // Another text is sent without a question, although the answer to the last one was lost.
    await expect(button(teacher, '发表')).toHaveAttribute('aria-busy', 'false');
    await pressBackKey(teacher);
    await press(teacher, '评论');
    await comment(teacher).fill('早点睡');
    await press(teacher, '发表');
    await sees(teacher, '早点睡');
  });

  await test.step('she shares it', async () => {
    await press(teacher, '分享');
    const [card] = (await world.hostCalls('share', teacher)).map(({ args }) => args[0]);
    expect(card).toMatchObject({ type: 0, title: '李沐辰完成了任务' });
  });

  await test.step("the father can't delete her comment", async () => {
    await father.bringToFront();
    await world.open({ as: 'father', open: detail }, father);
    await father.getByText('谢谢支持').click({ delay: 800 });
    await expect(father.getByText('确认要删除此条评论?')).toHaveCount(0);
    await press(father, '评论'); // it can be pressed: the long press hasn't opened the input for an answer, either
  });
});

test("a teacher shares and deletes her own task, and another teacher can't delete it", async ({ page, world }) => {
  const taskId = await publishTask(world, { content: '晚'.repeat(120) });
  await checkIn(world, 'parent', taskId);
  const open = `BabyTaskStack?initialRoute=SubmitListScreen&taskId=${taskId}`;

  await world.open({ as: 'otherTeacher', open });
  await press(page, '更多');
  await sees(page, '分享');
  await expect(page.getByText('删除', { exact: true })).toHaveCount(0);

  await world.open({ as: 'teacher', open });
  await expect(button(page, '进行中')).toBeDisabled();
  await press(page, '更多');
  await tap(page, '分享');
  const [card] = (await world.hostCalls('share')).map(({ args }) => args[0]);
  expect(card).toMatchObject({ type: 0, title: '一起数星星', description: '晚'.repeat(100) });
  await press(page, '知道了');
  await press(page, '修改');
  await expect(page.getByPlaceholder(/标题/)).toHaveValue('一起数星星');
  await press(page, '返回');
  await press(page, /^未打卡：/);
  await press(page, '返回');

  await press(page, '更多');
  await tap(page, '删除');
  await world.faults({ path: '*/delete', status: 500, times: 1 });
  await press(page, '确定');
  await sees(page, '系统错误，请稍后再试');
  await press(page, '确定');
  await sees(page, '删除成功');
  expect(await world.requests('/familyTask/delete')).toHaveLength(2);
});

test('a parent who has won a prize sees the message about it only once in eight hours', async ({ page, world }) => {
  const taskId = await publishTask(world, { needClockinNum: 1 });
  await checkIn(world, 'parent', taskId);
  const { data } = await world.as('parent').get<{ data: BabyTask }>(`${path}/info?taskId=${taskId}`);
  const prize = { ...data, isAward: 1, awardUrl: 'javascript:alert(1)' };
  await world.faults({ path: '*/familyTask/info', status: 200, body: { data: prize } });
  const open = () => world.open({ as: 'parent', open: `BabyTaskStack?initialRoute=SubmitListScreen&taskId=${taskId}` });

  await open();
  await press(page, '查看奖品');
  await sees(page, '无法打开链接: javascript:alert(1)');
  await world.time('2026-12-02 01:59');
  await open();
  await expect(button(page, '已完成')).toBeVisible();
  await sees(page, '看见了三颗');
  await expect(button(page, '查看奖品')).toHaveCount(0);
  await world.time('2026-12-02 02:01');
  await open();
  await expect(button(page, '查看奖品')).toBeVisible();
});

test('a comment that newer ones push to the next page of the list is shown only once', async ({ page, world }) => {
  const taskId = await publishTask(world);
  const clockinId = await checkIn(world, 'parent', taskId);
  const write = (content: string) => world.as('father').post(`${path}/comment`, { replayId: 0, content, clockinId });
  for (let number = 1; number <= 12; number++) await write(`第${number}条`);
  await world.open({ as: 'parent', open: `BabyTaskStack?initialRoute=SubmitDetailScreen&clockinId=${clockinId}` });
  await sees(page, '第12条');
  await write('第13条');
  await page.mouse.move(180, 400);
  await page.mouse.wheel(0, 3000);
  await sees(page, '第1条');
  await expect(page.getByText('第3条', { exact: true })).toHaveCount(1);
});
