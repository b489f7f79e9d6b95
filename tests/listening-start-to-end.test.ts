import { photo, pick } from './files';
import { expect, test } from './preview';
import { button, card, press, pressBackKey, sees, tap, waitForNoToast, webPage } from './userActions';

test('a talk with three children is recorded, its speakers are named, and its report is read', async ({
  page,
  world,
  context,
}) => {
  await world.open({ as: 'teacher', open: 'ListeningStack' });
  await press(page, '发起');
  await press(page, '保存');
  await sees(page, '请选择儿童');
  await press(page, /^儿童姓名|请选择儿童$/);
  for (const name of ['李沐辰', '董安然', '丁梓涵']) await tap(page, name);
  await press(page, /^确定/);
  await page.getByPlaceholder('请输入简要描述本次倾听发生的背景').fill('户外写生之后');
  await pick(page, () => press(page, '添加图片'), photo(300, 300), photo(200, 300));
  await expect(button(page, '删除图片2')).toBeVisible();
  await waitForNoToast(page);
  await press(page, '保存');
  await sees(page, '创建成功');

  // The host's recorder lies above the list by now.
  await press(page, '开始录音');
  await press(page, '结束录音');
  const record = card(page, '丁梓涵、董安然、李沐辰');
  await button(record, '转录已完成，等待指认发言人').click();
  for (const [voice, name] of [
    ['发言人1', '张雨婷'],
    ['发言人2', '李沐辰'],
    ['发言人3', '丁梓涵'],
  ] as const)
    await webPage(page).getByLabel(voice).selectOption(name);
  await webPage(page).getByRole('button', { name: '确认发言人' }).click();
  await expect(webPage(page).getByText('孩子用画讲述了放风筝的经历')).toBeVisible();
  await pressBackKey(page);

  // The record is generated again, with a note by the teacher.
  await button(record, '更多').click();
  await tap(page, '重新生成记录');
  await page.getByPlaceholder('请输入教师补充（选填）').fill('丁梓涵昨天也在找风筝');
  await world.faults({
    path: '*:regenerateSummary',
    status: 409,
    body: { message: '生成任务过多，请稍后再试' },
    times: 1,
  });
  await press(page, '确定');
  await sees(page, '生成任务过多，请稍后再试'); // and what was typed stays
  await press(page, '确定');
  await sees(page, '正在生成中，请耐心等待。');

  const colleague = await world.open({ as: 'otherTeacher', open: 'ListeningStack' }, await context.newPage());
  await press(colleague, '筛选');
  await colleague.getByPlaceholder('请输入学生姓名').fill('丁梓涵 ');
  await press(colleague, '确认');
  const shown = card(colleague, '丁梓涵、董安然、李沐辰');
  await expect(shown).toBeVisible();
  await expect(button(colleague, '更多')).toHaveCount(0);
  await button(shown, '查看记录').click();
  await expect(webPage(colleague).getByText('丁梓涵昨天也在找风筝')).toBeVisible();
});
