import type { Page } from '@playwright/test';
import { watchModules } from './evaluatedModules';
import { expect, test } from './preview';
import { button, doubleTap, front, host, press, tap, webPage } from './userActions';

const SELECT_CLASS = 'CommonStack?initialRoute=SelectClassScreen';

test('a link to an unknown stack opens the first stack, and a link to a known one opens that stack', async ({
  world,
  page,
}) => {
  for (const [link, title] of [
    ['NoSuchStack?initialRoute=X', '宝贝统计'],
    ['toString', '校园签到'],
    ['rn://CommonStack', '校园签到'],
    ['', '校园签到'],
    ['CommonStack?initialRoute=NoSuchScreen', '选择班级'],
    ['CommonStack', '选择学生'],
    ['CommonStack?initialRoute=', '选择学生'],
  ] as const) {
    await world.open({ as: 'teacher', open: link });
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
  }
});

test('no request goes out before the host has said who is signed in', async ({ world, page }) => {
  await breakUserInfo(page, 'hang');
  await world.open({ as: 'teacher', open: SELECT_CLASS });
  await expect(page.getByText('加载中...')).toBeVisible();
  await expect(page.getByText('暂时无法获取登录信息')).toBeVisible();
  expect(await world.requests('/v1/contact/school/departments')).toEqual([]);

  await host(page, 'fail', 'getDeviceInfo');
  await page.getByRole('button', { name: '点击重试' }).click();
  await expect(page.getByText('暂时无法获取登录信息')).toBeVisible();

  await host(page, 'restore');
  await page.getByRole('button', { name: '点击重试' }).click();
  await expect(page.getByText('全部班级')).toBeVisible();
  const [request] = await world.requests('/v1/contact/school/departments');
  expect(request?.headers.authorization).toContain('token-');
});

test("when the host doesn't say who is signed in, the back button and the back key still close the page", async ({
  world,
  page,
}) => {
  await breakUserInfo(page, 'fail');
  for (const leave of [() => press(page, '返回'), () => host(page, 'back')]) {
    await world.open({ as: 'parent', open: 'EntrustStack' });
    await expect(page.getByText('暂时无法获取登录信息')).toBeVisible();
    await leave();
    await expect(page.getByText('暂时无法获取登录信息')).toBeHidden();
  }
});

test('a screen that fails to render leaves the screen below as it was, and a tap on retry loads it again', async ({
  world,
  page,
}) => {
  await world.open({ as: 'parent', open: 'NoticeStack?initialRoute=NoticeSearchScreen' });
  await page.getByRole('textbox').fill('家长会');
  await page.getByRole('textbox').press('Enter');
  const unreadable = { type: 2, content: { toString: null } }; // can't be converted to a text
  await world.faults({ method: 'get', path: '/v1/interaction/notices/*', body: { data: unreadable }, times: 1 });
  await tap(page, '小一班家长会通知');
  await expect(page.getByText('发生错误')).toBeVisible();
  await press(page, '点击重试');
  await expect(webPage(page).getByRole('heading', { name: '小一班家长会通知' })).toBeVisible();
  await press(page, '返回');
  await expect(page.getByRole('textbox')).toHaveValue('家长会');
});

test('a tap on retry brings back a page whose header has failed, even if the page below uses the same broken answer', async ({
  world,
  page,
}) => {
  await world.faults({ path: '/v1/contact/school/departments', body: { children: [null] } });
  await world.open({ as: 'teacher', open: 'BookStack?initialRoute=BorrowScreen' });
  await expect(page.getByRole('heading').first()).toBeVisible();
  await host(page, 'open', 'rn://BookStack');
  await expect(front(page).getByText('发生错误')).toBeVisible();
  await world.faults();
  await press(page, '点击重试');
  await expect(front(page).getByText('借阅记录')).toBeVisible();
});

test('a tap on retry also reloads the answer that made a screen fail if the screen below shows it, too', async ({
  world,
  page,
}) => {
  const unreadable = { year: 2026, type: 1, term_name: '秋季学期', is_current: 1, start_date: {}, end_date: {} };
  await world.faults({ path: '*/commBook/terms', body: [unreadable] });
  const classId = await world.id('小一班');
  await world.open({ as: 'teacher', open: `CommBookStack?initialRoute=CommBookListScreen&classId=${classId}` });
  await press(page, '新建一期');
  await expect(page.getByText('发生错误')).toBeVisible();
  await world.faults();
  await press(page, '点击重试');
  await expect(page.getByText(/^你所选的学期的时间为/)).toBeVisible();
});

test('an error is shown when the platform is down, unreachable, refuses or answers with HTML, and a tap tries again', async ({
  world,
  page,
}) => {
  const countRequests = async () => (await world.requests('/v1/contact/school/departments')).length;
  for (const [fault, message] of [
    [{ status: 502, body: '<html>Bad Gateway</html>' }, '系统错误，请稍后再试'],
    [{ status: 200, body: '<html>请登录无线网络</html>' }, '系统错误，请稍后再试'],
    [{ status: 400, body: { message: '班级正在升班，请稍候' } }, '班级正在升班，请稍候'],
    [{ drop: true }, '网络连接失败，请检查网络'],
  ] as const) {
    await world.faults({ path: '/v1/contact/school/departments', ...fault });
    const before = await countRequests();
    await world.open({ as: 'teacher', open: SELECT_CLASS });
    await expect(page.getByRole('alert').getByText(message)).toBeVisible();
    // A message from the platform stays on the page.
    await expect(page.getByText('status' in fault && fault.status === 400 ? message : '发生错误').last()).toBeVisible();
    // The request was sent before the screen was there, and the screen didn't repeat it.
    if ('status' in fault && fault.status < 500) expect(await countRequests()).toBe(before + 1);
    await world.faults();
    await page.getByText('点击重试').click();
    await expect(page.getByText('全部班级')).toBeVisible();
  }
});

test('root views are stacked, and the back key closes only the topmost one', async ({ world, page }) => {
  await world.open({ as: 'teacher' });
  await page.getByRole('button', { name: '校园食谱' }).click();
  await expect(page.getByRole('heading', { name: '校园食谱' })).toBeVisible();
  await host(page, 'open', 'rn://CommBookStack');
  await expect(page.getByRole('heading', { name: '家园联系册' })).toBeVisible();

  await host(page, 'back');
  await expect(page.getByRole('heading', { name: '家园联系册' })).toBeHidden();
  await expect(page.getByRole('heading', { name: '校园食谱' })).toBeVisible();
  await page.getByRole('button', { name: '返回' }).click();
  await expect(page.getByRole('heading', { name: '校园食谱' })).toBeHidden();
  expect(await world.hostCalls('onBackPressed')).toHaveLength(2);
});

test('a back key pressed while a root view opens closes that one, not the page below', async ({ world, page }) => {
  await world.open({ as: 'teacher', open: 'NoticeStack' });
  await tap(page, '小一班家长会通知');
  await expect(page.getByRole('heading', { name: '通知详情' })).toBeVisible();
  await page.evaluate(() => {
    window.host.open('rn://CommBookStack');
    window.host.back();
  });
  await expect(page.locator('[data-root-tag]')).toHaveCount(1);
  await expect(page.getByRole('heading', { name: '通知详情' })).toBeVisible();
});

test('a root view can still open its next screen after another root view on top of it has been closed', async ({
  world,
  page,
}) => {
  await world.open({ as: 'teacher', open: 'CommonStack?initialRoute=AddressScreen' });
  await expect(page.getByRole('heading', { name: '收货地址' })).toBeVisible();
  await host(page, 'open', 'rn://CommBookStack');
  await expect(page.getByRole('heading', { name: '家园联系册' })).toBeVisible();
  await host(page, 'back');
  await expect(page.getByRole('heading', { name: '家园联系册' })).toBeHidden();
  await press(page, '添加地址');
  await expect(page.getByRole('heading', { name: '新建收货地址' })).toBeVisible();
});

test('a double tap opens one page, and goes back one screen', async ({ world, page }) => {
  await world.open({ as: 'teacher' });
  await page.getByRole('button', { name: '校园公告' }).dblclick();
  await expect(page.getByRole('heading', { name: '校园通知' })).toBeVisible();
  await expect(page.locator('[data-root-tag]')).toHaveCount(1);
  await tap(page, '小一班家长会通知');
  await expect(page.getByRole('heading', { name: '通知详情' })).toBeVisible();
  await doubleTap(page, 100, button(page, '返回').last());
  await expect(page.getByRole('heading', { name: '通知详情' })).toBeHidden();
  await expect(page.getByRole('heading', { name: '校园通知' })).toBeVisible();
  expect(await world.hostCalls('onBackPressed')).toEqual([]);
});

test('a new root view asks the host again who is signed in, and the page below keeps what was chosen', async ({
  world,
  page,
}) => {
  await world.open({ as: 'teacher', open: SELECT_CLASS });
  await page.getByRole('checkbox', { name: '小一班' }).click();
  await page.evaluate(() => {
    window.host.answer('getUserInfo', { userRole: 3, instId: 'other', teacherId: '77', isAuditAccount: 0 });
    window.host.open('rn://CommonStack?initialRoute=SelectClassScreen');
  });
  await expect(page.locator('[data-root-tag="2"]').getByText('确定(0)')).toBeVisible();
  await expect(page.locator('[data-root-tag="1"]').getByText('确定(1)')).toBeAttached();
});

test('the token reaches no log and no crash report', async ({ world, page }) => {
  const logged: string[] = [];
  page.on('console', (message) => logged.push(message.text()));
  await world.faults({ path: '/v1/contact/school/departments', status: 500, body: {} });
  await world.open({ as: 'teacher', open: SELECT_CLASS });
  await expect(page.getByText('发生错误')).toBeVisible();
  const token = (await world.requests('/v1/contact/school/departments'))[0]?.headers.authorization ?? '';
  expect(token).toContain('token-');

  await page.evaluate((secret) => {
    setTimeout(() => dispatchEvent(new ErrorEvent('error', { error: new Error(`Broken with ${secret}`) })));
  }, token);
  await expect.poll(async () => (await world.requests('/envelope/')).length).toBeGreaterThan(0);
  const reports = JSON.stringify(
    (await world.requests('/envelope/')).map(({ path, query, body }) => ({ path, query, body })),
  );
  expect(reports).toContain('Broken with [token]');
  expect(reports).not.toContain(token);
  expect(logged.join('\n')).not.toContain(token);
});

test('a crash report contains no query of a URL, and a screenshot only if the open screens show nothing personal', async ({
  world,
  page,
}) => {
  await world.open({ as: 'teacher', open: 'ExampleStack' });
  const reportOf = async (message: string) => {
    await page.evaluate(async (text) => {
      await fetch('/?mobile=13800000000');
      dispatchEvent(new ErrorEvent('error', { error: new Error(text) }));
    }, message);
    const reports = async () =>
      (await world.requests('/envelope/'))
        .map(({ body }) => JSON.stringify(body))
        .filter((text) => text.includes(message));
    await expect.poll(async () => (await reports()).length).toBe(1);
    return (await reports())[0] ?? '';
  };
  await expect(page.getByRole('heading', { name: 'UI案例' })).toBeVisible();
  const firstReport = await reportOf('Broken at home');
  expect(firstReport).toContain('screenshot.jpg');
  expect(firstReport).toContain(`"url":"${new URL(page.url()).origin}/"`);
  expect(firstReport).not.toMatch(/mobile=|as=teacher/);

  await press(page, '表单');
  await expect(page.getByRole('button', { name: '提交' })).toBeVisible();
  expect(await reportOf('Broken in a form')).not.toContain('screenshot');
});

test("opening one stack doesn't evaluate the code of another", async ({ world, page }) => {
  await watchModules(page);
  // This word is only in the code of the class picker, so it tells whether that code was evaluated.
  const hasRun = (text: string) =>
    page.evaluate(
      (part) => (window as unknown as { evaluated: object[] }).evaluated.some((code) => String(code).includes(part)),
      text,
    );

  await world.open({ as: 'teacher', open: 'AlbumStack' });
  await expect(page.getByRole('heading', { name: '在园时光' })).toBeVisible();
  expect(await hasRun('toggleGrade')).toBe(false);
  await world.open({ as: 'teacher', open: SELECT_CLASS });
  await expect(page.getByText('全部班级')).toBeVisible();
  expect(await hasRun('toggleGrade')).toBe(true);
});

/** Gives the page a host that doesn't say who is signed in, not even at the first request. */
const breakUserInfo = (page: Page, failure: 'hang' | 'fail') =>
  page.addInitScript((method) => {
    Object.defineProperty(window, 'host', {
      configurable: true,
      set(host) {
        host[method]('getUserInfo');
        Object.defineProperty(window, 'host', { value: host });
      },
    });
  }, failure);
