import type { Page } from '@playwright/test';
import { speechOf } from '../preview/platform/media/speech.ts';
import type { MeetingForm } from '../src/screens/meet/requests/meetings.ts';
import { pick } from './files';
import { expect, test, type World } from './preview';
import { card, press, pressBackKey, sees, visitOtherPage, waitForNoToast, webPage } from './userActions';

/** Creates a meeting of the principal that is over and has its minutes. The teacher was invited. */
async function createFinishedMeeting(world: World, materials: MeetingForm['materials'] = []) {
  await world.open({ scene: 'empty' });
  await world.time('2026-11-30 15:00');
  const principal = world.as('principal');
  const [organizerUserId, teacher] = [await world.id('林慧敏'), await world.id('张雨婷')];
  const { meetingId } = await principal.post<MeetingForm & { fileUrl: string }, { meetingId: number }>(
    '/v1/affairs/meetings',
    {
      subject: '家长开放日筹备会',
      description: '',
      location: '三楼会议室',
      startTime: new Date('2026-11-30T14:00:00+08:00').getTime() / 1000,
      userIds: [organizerUserId, teacher],
      materials,
      fileUrl: '',
    },
  );
  await principal.post(`/v1/affairs/meetings/${meetingId}:endRecording`);
  await world.time('2026-11-30 15:01');
  const path = `/v1/affairs/meetings/${meetingId}`;
  return {
    path,
    open: `MeetStack?initialRoute=DetailScreen&meetingId=${meetingId}&organizerUserId=${organizerUserId}`,
  };
}

const openTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click();

test('a teacher plays the recording from a chosen sentence, and exports the transcript', async ({ page, world }) => {
  const { open } = await createFinishedMeeting(world);
  await world.open({ as: 'teacher', open }, page);
  await sees(page, '三楼会议室');
  await openTab(page, '会议记录');
  const position = async () => Number(await page.getByRole('slider').getAttribute('aria-valuenow'));
  const sentence = '好的，园长。我先说一下上次开放日家长反馈的情况。';
  await page.getByText('发言人2', { exact: true }).first().click(); // plays nothing: the recording rests at its start
  await press(page, '前进10秒');
  await expect.poll(position).toBe(10);
  await press(page, '后退10秒');
  await press(page, sentence);
  await expect.poll(position).toBeGreaterThanOrEqual(7);
  // The same sentence can be pressed again.
  await press(page, '前进10秒');
  await expect.poll(position).toBeGreaterThanOrEqual(17);
  await press(page, '暂停');
  await press(page, sentence);
  await expect.poll(position).toBeLessThan(17);
  await openTab(page, '发言人');
  await sees(page, '发言人2');
  await press(page, '暂停'); // the recording has gone on playing
  await expect(page.getByRole('button', { name: '编辑' })).toHaveCount(0);

  await press(page, '导出');
  await page.getByRole('checkbox', { name: '时间轴' }).click();
  await press(page, '导出文件');
  await sees(page, '文件名: 家长开放日筹备会记录.docx');
  const [request] = await world.requests('/exports/transcript');
  expect(request?.query).toEqual({ format: 'docx', showSpeaker: 'true', showTimestamp: 'false' });
  await press(page, '复制下载链接');
  await sees(page, '复制成功');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/^http.*\.docx$/);
});

test('the principal corrects the transcript, the summary and the to-dos of her meeting', async ({ page, world }) => {
  const { open, path } = await createFinishedMeeting(world);
  const principal = world.as('principal');
  type Summary = { summaryContent: string; todos: { description: string }[]; chapters: { title: string }[] };
  const before = await principal.get<Summary>(`${path}/summary`);
  await world.open({ as: 'principal', open }, page);

  await openTab(page, '会议记录');
  await card(page, '请说。').getByRole('button', { name: '编辑' }).click();
  await page.getByRole('textbox', { name: '发言内容' }).fill('请慢慢说。');
  await openTab(page, '发言人');
  await press(page, '继续填写');
  await world.faults({ method: 'PATCH', delay: 1000 });
  await press(page, '完成');
  await openTab(page, '发言人'); // leaving the tab doesn't stop the saving
  await card(page, '发言人1').getByRole('button', { name: '编辑' }).click();
  await page.getByRole('textbox', { name: '发言人' }).fill('林园长');
  await press(page, '完成');
  await expect.poll(() => world.requests('/transcript:changeSpeaker', 'POST')).toHaveLength(1);
  await openTab(page, '会议记录');
  await expect(card(page, '请慢慢说。')).toContainText('林园长');
  await world.faults();

  await openTab(page, '会议纪要');
  await press(page, '编辑');
  await webPage(page).getByText('只拍自己的孩子').click();
  await page.keyboard.press('End');
  await page.keyboard.type('谢谢');
  await press(page, '完成');
  const loadSummary = async () => (await principal.get<Summary>(`${path}/summary`)).summaryContent;
  const expectedSummary = before.summaryContent.replace('不发到网上。', '不发到网上。谢谢');
  await expect.poll(loadSummary).toBe(expectedSummary);

  await openTab(page, '章节待办');
  await press(page, '添加待办');
  await sees(page, '添加成功');
  await card(page, '新建待办事项').getByRole('button', { name: '编辑' }).click();
  await page.getByRole('textbox', { name: '待办内容' }).fill('借十五把椅子');
  await press(page, '完成');
  await waitForNoToast(page);
  await press(page, '删除待办 1');
  await press(page, '删除');
  await sees(page, '删除成功');
  const loadTodos = async () =>
    (await principal.get<Summary>(`${path}/summary`)).todos.map(({ description }) => description);
  await expect
    .poll(loadTodos)
    .toEqual([...before.todos.slice(1).map(({ description }) => description), '借十五把椅子']);
  await sees(page, `待办 ${before.todos.length}`);

  // The user can leave while the change is being saved, without a question.
  await card(page, '借十五把椅子').getByRole('button', { name: '编辑' }).click();
  await page.getByRole('textbox', { name: '待办内容' }).fill('借三把椅子');
  await world.faults({ method: 'PATCH', delay: 500 });
  await press(page, '完成');
  await press(page, '返回');
  await expect(page.getByRole('tab', { name: '章节待办' })).toBeHidden();
  await expect.poll(async () => (await loadTodos()).at(-1)).toBe('借三把椅子');
});

test('a change that could not be saved is kept, and is not shown as saved', async ({ page, world }) => {
  const { open } = await createFinishedMeeting(world);
  await world.open({ as: 'principal', open }, page);
  await openTab(page, '会议记录');
  await world.faults({ method: 'PATCH', status: 500, body: { message: '服务器繁忙' } });
  const edit = card(page, '请说。').getByRole('button', { name: '编辑' });
  await edit.click();
  await page.getByRole('textbox', { name: '发言内容' }).fill('请慢慢说。');
  await press(page, '完成');
  await sees(page, '服务器繁忙');
  await sees(page, '请说。');
  await sees(page, '修改尚未保存，点击“编辑”继续');
  await edit.click();
  await expect(page.getByRole('textbox', { name: '发言内容' })).toHaveValue('请慢慢说。');
  await press(page, '返回');
  await press(page, '继续填写');
  await openTab(page, '会议纪要');
  await press(page, '离开');

  await press(page, '编辑');
  await webPage(page).getByText('会议主题').click();
  await page.keyboard.press('End');
  await page.keyboard.type('和分工');
  await waitForNoToast(page);
  await press(page, '完成');
  await sees(page, '服务器繁忙');
  await expect(webPage(page).getByText('会议主题和分工')).toBeVisible();
  await pressBackKey(page);
  await press(page, '继续填写');
  await world.faults();
  await press(page, '编辑');
  await press(page, '完成');
  await expect
    .poll(async () => (await world.requests('/summary/content', 'PATCH')).at(-1)?.body)
    .toMatchObject({
      summaryContent: expect.stringContaining('## 会议主题和分工\n\n筹备'),
    });
  // The new texts are saved, only the answers are lost.
  await world.faults({ method: 'P*', lose: true });
  for (const [tab, shown, field, typed] of [
    ['章节待办', '分批与座位', '章节标题', '分两批'],
    ['发言人', '发言人2', '发言人', '陈老师'],
  ] as const) {
    await openTab(page, tab);
    await card(page, shown).getByRole('button', { name: '编辑' }).click();
    await page.getByRole('textbox', { name: field }).fill(typed);
    await waitForNoToast(page);
    await press(page, '完成');
    await sees(page, '网络中断，可能已提交成功');
    await expect(card(page, typed).getByRole('button', { name: '编辑' })).toBeEnabled();
  }
  await press(page, '返回');
  await expect(page.getByRole('tab', { name: '章节待办' })).toBeHidden();
});

test('a change from another phone is never overwritten without a confirmation', async ({ page, world }) => {
  const { open, path } = await createFinishedMeeting(world);
  await world.open({ as: 'principal', open }, page);
  await openTab(page, '会议记录');
  const edit = card(page, '请说。').getByRole('button', { name: '编辑' });
  await edit.click();
  await page.getByRole('textbox', { name: '发言人' }).fill('林园长');
  const segment = `${path}/transcript/segments/3`;
  await world.as('principal').patch(segment, { transcriptText: '请坐下说。' });
  await press(page, '完成');
  await expect.poll(() => world.requests('/segments/3/speaker', 'PATCH')).toHaveLength(1);
  await sees(page, '请坐下说。');
  expect(await world.requests('/segments/3', 'PATCH')).toEqual([]);

  const text = page.getByRole('textbox', { name: '发言内容' });
  await card(page, '请坐下说。').getByRole('button', { name: '编辑' }).click();
  await text.fill('请坐下慢慢说。');
  await world.as('principal').patch(segment, { transcriptText: '请大家坐下说。' });
  await press(page, '完成');
  await sees(page, '内容已被他人修改，仍要保存您填写的内容吗？');
  await press(page, '取消');
  await expect(text).toHaveValue('请坐下慢慢说。');
  await press(page, '完成');
  await press(page, '确定');
  await expect
    .poll(async () => (await world.requests('/segments/3', 'PATCH'))[0]?.body)
    .toMatchObject({
      transcriptText: '请坐下慢慢说。',
    });

  // The editor keeps the summary that it was opened with.
  await openTab(page, '会议纪要');
  await press(page, '编辑');
  const heading = webPage(page).getByText('会议主题');
  await expect(heading).toBeVisible();
  await world.as('principal').patch(`${path}/summary/content`, { summaryContent: '新的纪要' });
  await visitOtherPage(page);
  await expect(page.getByText('UI案例')).toHaveCount(0);
  await heading.click();
  await page.keyboard.press('End');
  await page.keyboard.type('新');
  await expect(webPage(page).getByText('会议主题新')).toBeVisible();
  await press(page, '完成');
  await sees(page, '内容已被他人修改，仍要保存您填写的内容吗？');
  await press(page, '取消');

  // Once the edited speaker is gone, leaving the tab asks no question any more.
  await openTab(page, '发言人');
  await press(page, '离开');
  await card(page, '发言人2').getByRole('button', { name: '编辑' }).click();
  await page.getByRole('textbox', { name: '发言人' }).fill('陈老师');
  const renamed = { originalSpeakerLabel: '发言人2', newSpeakerLabel: '陈思远' };
  await world.as('principal').post(`${path}/transcript:changeSpeaker`, renamed);
  await press(page, '完成');
  await sees(page, '内容不存在或已删除');
  await sees(page, '陈思远');
  await openTab(page, '会议信息');
  await sees(page, '三楼会议室');
});

test('the principal adds, plays and deletes a file of the meeting, and only one sound plays at a time', async ({
  page,
  world,
}) => {
  const { open } = await createFinishedMeeting(world);
  await world.open({ as: 'principal', open }, page);
  await openTab(page, '会议附件');
  await sees(page, '暂无数据');
  await press(page, '播放');
  const pause = page.getByRole('button', { name: '暂停' });
  await expect(pause).toBeVisible();
  // The file's type tells that it is a sound, its name doesn't.
  const sound = { name: '家长留言', mimeType: 'audio/mpeg', buffer: speechOf(30) };
  await pick(page, () => press(page, '上传附件'), sound);
  await sees(page, '家长留言');
  expect((await world.requests('/materials', 'POST'))[0]?.body).toMatchObject({ name: '家长留言', type: 3 });

  await press(page, '家长留言');
  const own = page.getByRole('slider').and(page.locator('[aria-valuemax="30"]'));
  await expect.poll(async () => Number(await own.getAttribute('aria-valuenow'))).toBeGreaterThan(0);
  await pressBackKey(page);
  await expect(own).toBeHidden();
  await expect(pause).toBeHidden();

  await press(page, '删除家长留言');
  await press(page, '删除');
  await sees(page, '暂无数据');
});

test('minutes that failed to load are not shown as empty, and scripts in a summary do not run', async ({
  page,
  world,
}) => {
  const { open, path } = await createFinishedMeeting(world);
  await world.as('principal').patch(`${path}/summary/content`, {
    summaryContent:
      '<img src=x onerror="parent.postMessage(1)">\n<script>document.body.textContent = "被改写"</script>\n正文',
  });
  await world.faults({ method: 'GET', path: '/v1/affairs/meetings/*/*', status: 500 });
  await page.route('**/recordings/**', (route) => route.abort());
  await world.open({ as: 'principal', open }, page);
  await sees(page, '录音加载失败，点击播放重试');
  await page.unroute('**/recordings/**');
  await press(page, '播放');
  await expect(page.getByRole('button', { name: '暂停' })).toBeVisible();
  for (const tab of ['会议记录', '会议纪要', '章节待办', '发言人']) {
    await openTab(page, tab);
    await expect(page.getByText('点击重试').or(page.getByText('重新加载')).last()).toBeVisible();
    await expect(page.getByText(/会议内容较短|暂无数据|暂时没有|无待办/)).toHaveCount(0);
    await expect(page.getByRole('button', { name: /编辑|添加待办/ })).toHaveCount(0);
  }
  // A field without a value can still be filled in.
  const segments = [{ id: 1, speakerLabel: null, transcriptText: null, startOffset: 0 }];
  await world.faults({ method: 'GET', path: '*/transcript', body: { segments } });
  await openTab(page, '会议记录');
  await press(page, '编辑');
  await page.getByRole('textbox', { name: '发言内容' }).fill('开始');
  await press(page, '完成');
  await expect.poll(() => world.requests('/transcript/segments/1', 'PATCH')).toHaveLength(1);
  await world.faults();
  await openTab(page, '会议纪要');
  await expect(webPage(page).getByText('正文')).toBeVisible();
  await press(page, '编辑');
  await expect(webPage(page).getByRole('textbox')).toContainText('正文');
  await expect(webPage(page).getByText('被改写')).toHaveCount(0);
  // After a line has become a list item, the cursor is still at its end.
  await webPage(page).getByText('正文').click();
  await page.keyboard.press('End');
  await press(page, '项目符号');
  await expect(webPage(page).getByRole('listitem')).toHaveText('正文');
  await page.keyboard.type('完');
  await press(page, '完成');
  await expect
    .poll(async () => (await world.requests('/summary/content', 'PATCH')).at(-1)?.body)
    .toMatchObject({ summaryContent: expect.stringMatching(/\n- 正文完$/) });
});
