import { readFile } from 'node:fs/promises';
import { expect, test } from './preview';
import { chooseOption, press, sees } from './userActions';

const ROSTER = 'ContactStack?initialRoute=StudentContactScreen';

test('families are invited into a class by a code and by a link', async ({ page, world }) => {
  await world.open({ as: 'principal', open: ROSTER });
  const download = page.waitForEvent('download');
  await press(page, '下载入班二维码');
  await sees(page, '已经下载到相册');
  expect((await download).suggestedFilename()).toMatch(/^邀请学生-大班-大三班\d{13}\.png$/);
  expect((await readFile(await (await download).path())).subarray(1, 4).toString()).toBe('PNG');

  await page.getByRole('button', { name: '邀请学生' }).first().click();
  const [card] = await world.hostCalls('share');
  const query = `instId=\\d+&instName=[^&%]+&classId=${await world.id('小一班')}&className=小班-小一班`;
  expect(card?.args[0]).toMatchObject({ type: 0, url: expect.stringMatching(`/invite/student\\?${query}$`) });
  expect(await world.hostCalls('publishEvent')).toMatchObject([{ args: ['invite_student', null] }]);
});

test('an invitation shows the QR code of the chosen class, even if the code of another class arrives later', async ({
  page,
  world,
}) => {
  await world.faults({ path: '/v1/contact/scan/class/qrCode', delay: 1500, times: 1 });
  const lateAnswer = page.waitForResponse(new RegExp(`/qrCode.*${encodeURIComponent('小一班')}`));
  await world.open({ as: 'principal', open: 'ContactStack?initialRoute=InviteScreen&type=parents' });
  await press(page, '小一班');
  await page.getByRole('radio', { name: '小二班' }).click();
  await press(page, '确定');
  const code = page.getByRole('img', { name: '邀请二维码' });
  const urlOfSecondClass = new RegExp(`classId=${await world.id('小二班')}&`);
  await expect(code).toHaveAttribute('src', urlOfSecondClass);
  await lateAnswer;
  await expect(code).toHaveAttribute('src', urlOfSecondClass);
});

test('a teacher corrects the phone number of one relative, and removes another from the family', async ({
  page,
  world,
}) => {
  await world.open({ as: 'teacher', open: ROSTER });
  await press(page, /^小班-小一班/);
  await press(page, /^李沐辰/);
  await press(page, '给赵秀兰打电话');
  await expect(page.getByRole('dialog', { name: '拨打电话' })).toContainText('13500000514');
  await press(page, '知道了');

  await press(page, /^赵秀兰/);
  await page.getByLabel('手机号').fill('12345678901');
  await press(page, '保存');
  await sees(page, '请输入正确的手机号码');
  await press(page, '返回');
  await press(page, '继续填写');
  await page.getByLabel('手机号').fill('13912345678');
  await press(page, /^角色/);
  await expect(page.getByRole('option', { name: '爸爸' })).toHaveCount(0);
  await press(page, '确定');
  await press(page, '保存');
  await sees(page, '保存成功');
  const [sent] = await world.requests(`/v1/contact/parents/${await world.id('赵秀兰')}`);
  expect(sent?.body).toMatchObject({ name: '赵秀兰', mobile: '13912345678', relation: '3', isFirst: 0 });

  await press(page, /^李志远/);
  await press(page, '删除');
  await press(page, '确定');
  await sees(page, '删除成功');
  await expect(page.getByRole('button', { name: /^李志远/ })).toHaveCount(0);
  await press(page, '返回');
  await expect(page.getByRole('button', { name: /^李沐辰/ })).toContainText('2个家人');
});

test('the principal records why a child leaves the kindergarten, and moves another child to a different class', async ({
  page,
  world,
}) => {
  await world.open({ as: 'principal', open: ROSTER });
  await press(page, /^小班-小一班 ?（22人）/);
  await press(page, /^李沐辰/);
  await press(page, '离园');
  await page.getByRole('radio', { name: '其他原因' }).click();
  await press(page, '确定'); // nothing is sent without a reason
  await page.getByPlaceholder('请输入离园原因').fill('搬家');
  await world.faults({ method: 'PATCH', status: 500, times: 1 });
  await press(page, '确定');
  await sees(page, '系统错误，请稍后再试');
  await press(page, '确定');
  await sees(page, '离园操作完成');
  expect((await world.requests('/students/leave')).map(({ body }) => body)).toMatchObject([
    { reason: '搬家' },
    { reason: '搬家' },
  ]);
  await expect(page.getByRole('button', { name: /^李沐辰/ })).toHaveCount(0);

  await press(page, /^董安然/);
  await expect(page.getByText('离园操作完成')).toBeHidden();
  await press(page, '转班');
  await press(page, '确定');
  await sees(page, '宝贝已在该班级');
  await press(page, '转班');
  await chooseOption(page, '小二班');
  await expect(page.getByText('小班-小一班（20人）')).toBeVisible();
  await expect(page.getByText('小班-小二班（23人）')).toBeVisible();

  const child = `/v1/contact/students/${await world.id('陈一鸣')}`;
  const body = { ...(await world.as('principal').get<object>(child)), classInfo: null };
  await world.faults({ method: 'GET', path: child, body });
  await press(page, '搜索联系人');
  await page.getByPlaceholder('请输入要搜索人员').fill('陈一鸣');
  await page.keyboard.press('Enter');
  await press(page, /^陈一鸣/);
  await press(page, '转班'); // a child without a class gets one
  await chooseOption(page, '大班', '大一班');
  await expect(page.getByText('大班-大一班（23人）')).toBeAttached();
});

test('children of two classes move to another one together', async ({ page, world }) => {
  await world.open({ as: 'principal', open: ROSTER });
  await press(page, '批量操作');
  await press(page, '离园');
  await sees(page, '你还没选择学生 ！');

  await page.getByRole('checkbox', { name: '小班-小一班' }).click();
  await expect(page.getByRole('button', { name: '调班(22)' })).toBeVisible();
  await press(page, /^小班-小一班/);
  await page.getByRole('checkbox', { name: '李沐辰' }).click();
  await expect(page.getByRole('checkbox', { name: '小班-小一班' })).not.toBeChecked();
  await press(page, /^小班-小二班/);
  await page.getByRole('checkbox', { name: '陈一鸣' }).click();
  await press(page, '调班(22)');
  await page.getByRole('checkbox', { name: '大三班' }).click();
  await press(page, '确定(1)');
  await press(page, '确定');
  await sees(page, '调班操作完成');
  await expect(page.getByRole('button', { name: '调班', exact: true })).toBeVisible();
  await press(page, '返回');
  await expect(page.getByText('小班-小一班（1人）')).toBeVisible();
  await expect(page.getByText('大班-大三班（44人）')).toBeAttached();
});
