import type { Page } from '@playwright/test';
import { speechOf } from '../preview/platform/media/speech.ts';
import { pick } from './files';
import { expect, test } from './preview';
import { button, card, chooseOption, holdUploads, press, sees, waitForNoToast } from './userActions';

const meetings = '/v1/affairs/meetings';
const inCard = (page: Page, subject: string, name: string) => button(card(page, subject), name).click();
const recording = { name: '例会.wav', mimeType: 'audio/wav', buffer: speechOf(2) };
const agenda = { name: '流程.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF') };

/** Fills in what every meeting needs. */
async function begin(page: Page, subject: string) {
  await press(page, '发起');
  await page.getByPlaceholder('输入会议主题').fill(subject);
  await press(page, /会议时间/);
  await press(page, '确定');
}

async function invite(page: Page, name: string) {
  await press(page, /参会人员/);
  await page.getByRole('checkbox', { name, exact: true }).click();
}

test('the principal invites a department, and can still add people and files while a teacher records the meeting', async ({
  page,
  world,
  context,
}) => {
  await world.time('2026-11-30 09:00');
  await world.open({ as: 'principal', open: 'MeetStack' });
  await press(page, '发起');
  await press(page, '保存');
  await sees(page, '带星号为必填项');
  await press(page, '返回');
  await begin(page, '家长会筹备');
  await invite(page, '教学部');
  await press(page, /^确定\(\d+\)$/);
  await waitForNoToast(page);
  await press(page, '保存');
  await sees(page, '创建成功');
  await expect(card(page, '家长会筹备')).toContainText('参与人：');
  await expect(card(page, '家长会筹备')).not.toContainText('地点：');

  await inCard(page, '家长会筹备', '修改会议');
  await page.getByPlaceholder('输入会议地点').fill('三楼会议室');
  await invite(page, '孙大伟');
  await press(page, /^确定\(\d+\)$/);
  await world.faults({ method: 'PATCH', lose: true, times: 1 });
  await press(page, '保存');
  await sees(page, '网络中断，可能已提交成功');
  await waitForNoToast(page);
  await press(page, '保存'); // the stored change is her own, so nothing is asked
  await expect(card(page, '家长会筹备')).toContainText('地点：三楼会议室');

  const other = await world.open({ as: 'teacher', open: 'MeetStack' }, await context.newPage());
  await expect(card(other, '家长会筹备')).toContainText('进入会议');
  await expect(card(other, '家长会筹备')).not.toContainText('修改会议'); // only the teacher's own meetings have this button
  await inCard(other, '家长会筹备', '进入会议');
  await press(other, '开始录音');
  await expect(button(other, '结束录音')).toBeVisible();

  await page.bringToFront();
  await inCard(page, '家长会筹备', '修改会议');
  await sees(page, '提示：当前会议已经开始只能修改人员和附件');
  await expect(page.getByRole('textbox', { name: '会议地点' }).last()).not.toBeEditable();
  await invite(page, '何静');
  await press(page, /^确定\(\d+\)$/);
  await pick(page, () => press(page, /会议附件/), agenda);
  await sees(page, '流程.pdf');
  await waitForNoToast(page);
  await press(page, '保存');
  await sees(page, '修改成功');
  await expect(card(page, '家长会筹备')).toContainText('进行中');
  await expect(card(page, '家长会筹备')).toContainText('何静');

  await other.bringToFront();
  await press(other, '结束录音');
  await sees(other, '生成会议纪要中，请耐心等待。');
  await world.time('2026-11-30 10:30');
  await inCard(other, '家长会筹备', '查看会议纪要');
  await sees(other, '会议纪要');
});

test('an uploaded recording whose submission fails can be submitted again without a second meeting', async ({
  page,
  world,
}) => {
  await world.time('2026-11-30 09:00');
  await world.open({ as: 'principal', open: 'MeetStack' });
  await begin(page, '大班例会');
  await pick(page, () => press(page, /录音文件/), recording);
  await sees(page, '例会.wav');

  // A recording's meeting was an hour ago. Without the recording, the meeting has to be in the future.
  const chooseHour = async (hour: string) => {
    await press(page, /会议时间/);
    await chooseOption(page, hour);
  };
  await chooseHour('08时');
  await expect(button(page, /会议时间.*2026-11-30 08:00/)).toBeVisible();
  await press(page, '删除录音');
  await expect(button(page, /会议时间.*选择会议时间/)).toBeVisible();
  await pick(page, () => press(page, /录音文件/), recording);
  await sees(page, '例会.wav');
  await chooseHour('08时');

  // People stay ticked when an upload ends meanwhile.
  const finishUpload = await holdUploads(page);
  await pick(page, () => press(page, /会议附件/), agenda);
  await invite(page, '张雨婷');
  finishUpload();
  await sees(page, '流程.pdf');
  await press(page, '确定(2)');
  await sees(page, '林慧敏、张雨婷');

  await world.faults(
    { path: meetings, method: 'POST', body: {}, times: 1 },
    { path: '*:endRecording', status: 500, times: 1 },
    { path: '*:endRecording', lose: true, times: 1 },
  );
  await press(page, '保存');
  await sees(page, '网络中断，可能已提交成功'); // the answer doesn't say which meeting was created
  await waitForNoToast(page);
  await press(page, '保存');
  await press(page, '确定');
  await sees(page, '系统错误，请稍后再试');
  await sees(page, '会议已创建，录音尚未提交，请再次保存');
  await waitForNoToast(page);
  await press(page, '保存');
  await sees(page, '创建成功');
  await expect(card(page, '大班例会')).toBeVisible();
  expect(await world.requests(meetings, 'POST')).toHaveLength(2);
  expect((await world.requests(meetings, 'POST'))[0]?.body).toMatchObject({
    fileUrl: expect.stringMatching(/\.wav$/),
    materials: [{ name: '流程.pdf', type: 4 }],
    startTime: Date.UTC(2026, 10, 30) / 1000,
  });
});

test('a meeting can be saved only after it has loaded, and once it has begun only its people and files can change', async ({
  page,
  world,
}) => {
  const userIds = [await world.id('林慧敏'), await world.id('张雨婷')];
  const { meetingId } = await world.as('principal').post<object, { meetingId: number }>(meetings, {
    ...{ subject: '消防演练', startTime: 1_796_000_000, userIds, materials: [] },
  });
  const address = `${meetings}/${meetingId}`;
  await world.faults({ path: address, method: 'GET', status: 500, times: 20 });
  await world.open({ as: 'principal', open: `MeetStack?initialRoute=CreateScreen&status=1&meetingId=${meetingId}` });
  await expect(button(page, '点击重试')).toBeVisible();
  await world.faults();
  await press(page, '保存'); // loads the meeting first
  // A change whose answer was lost doesn't count as somebody else's.
  await pick(page, () => press(page, /会议附件/), agenda);
  await sees(page, '流程.pdf');
  await world.faults({ path: address, method: 'PATCH', lose: true, times: 1 });
  await press(page, '保存');
  await sees(page, '网络中断，可能已提交成功');
  await page.getByPlaceholder('输入会议地点').fill('操场');
  await invite(page, '何静');
  await press(page, '确定(3)');
  await world.as('teacher').post(`${address}:startRecording`);
  await waitForNoToast(page);
  await press(page, '保存');
  await sees(page, '会议已经开始，只修改了人员和附件');
  const changes = await world.requests(address, 'PATCH');
  expect(changes).toHaveLength(2);
  expect(changes[1]?.body).toMatchObject({
    location: '',
    userIds: [...userIds, await world.id('何静')],
    materials: [{ id: expect.any(Number), name: '流程.pdf' }],
  });
});

test('only the organiser can cancel and delete a meeting', async ({ page, world, context }) => {
  await world.open({ as: 'principal', open: 'MeetStack' });
  const offer = async (name: string) => {
    await inCard(page, '期末工作安排', '更多');
    await page.getByRole('menuitem', { name }).click();
  };
  const form = await world.open({ as: 'principal', open: 'MeetStack' }, await context.newPage());
  await inCard(form, '期末工作安排', '修改会议');
  await form.getByPlaceholder('输入会议地点').fill('操场');

  await page.bringToFront();
  await world.faults({ path: '*:cancel', status: 500, times: 1 });
  await offer('取消会议');
  await press(page, '确定');
  await sees(page, '系统错误，请稍后再试');
  await press(page, '确定'); // the question stays until it has worked
  await sees(page, '会议取消成功');
  await expect(card(page, '期末工作安排')).toContainText('已取消');
  await expect(card(page, '期末工作安排')).not.toContainText('进入会议');

  await form.bringToFront();
  await press(form, '保存');
  await sees(form, '会议已结束或已取消，不能修改');
  await press(form, '返回'); // nothing is left to be saved
  await expect(card(form, '期末工作安排')).toContainText('已取消');

  const other = await world.open({ as: 'teacher', open: 'MeetStack' }, await context.newPage());
  await expect(card(other, '期末工作安排')).toContainText('已取消');
  await expect(button(card(other, '期末工作安排'), '更多')).toHaveCount(0);

  await page.bringToFront();
  await offer('删除会议');
  await press(page, '确定');
  await sees(page, '删除成功');
  await expect(page.getByText('期末工作安排')).toHaveCount(0);
});
