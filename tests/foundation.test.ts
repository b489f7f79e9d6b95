import { host } from './hands';
import { expect, test } from './preview';

const SELECT_CLASS = 'CommonStack?initialRoute=SelectClassScreen';

test('a link to nowhere opens the first stack, a link to a feature its own', async ({ world, page }) => {
  for (const [link, title] of [
    ['NoSuchStack?initialRoute=X', '考勤'],
    ['rn://CommonStack', '考勤'],
    ['', '考勤'],
    ['CommonStack?initialRoute=NoSuchScreen', '选择班级'],
    ['CommonStack', '选择学生'],
  ] as const) {
    await world.open({ as: 'teacher', open: link });
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
  }
});

test('no request goes out before the host has said who is signed in', async ({ world, page }) => {
  await page.addInitScript(() => {
    Object.defineProperty(window, 'host', {
      configurable: true,
      set(host) {
        host.hang('getUserInfo');
        Object.defineProperty(window, 'host', { value: host });
      },
    });
  });
  await world.open({ as: 'teacher', open: SELECT_CLASS });
  await expect(page.getByText('加载中...')).toBeVisible();
  await expect(page.getByText('暂时无法获取登录信息')).toBeVisible();
  expect(await world.asked('/v1/contact/school/departments')).toEqual([]);

  await host(page, 'fail', 'getDeviceInfo');
  await page.getByRole('button', { name: '点击重试' }).click();
  await expect(page.getByText('暂时无法获取登录信息')).toBeVisible();

  await host(page, 'restore');
  await page.getByRole('button', { name: '点击重试' }).click();
  await expect(page.getByText('全部班级')).toBeVisible();
  const [asked] = await world.asked('/v1/contact/school/departments');
  expect(asked?.headers.authorization).toContain('token-');
});

test('a platform that is down, slow or answers with a page says so, and a tap tries again', async ({ world, page }) => {
  for (const [fault, words] of [
    [{ status: 502, body: '<html>Bad Gateway</html>' }, '系统错误，请稍后再试'],
    [{ status: 200, body: '<html>请登录无线网络</html>' }, '系统错误，请稍后再试'],
    [{ status: 400, body: { message: '班级正在升班，请稍候' } }, '班级正在升班，请稍候'],
    [{ drop: true }, '网络连接失败，请检查网络'],
  ] as const) {
    await world.faults({ path: '/v1/contact/school/departments', times: 1, ...fault });
    await world.open({ as: 'teacher', open: SELECT_CLASS });
    await expect(page.getByRole('alert').getByText(words)).toBeVisible();
    await expect(page.getByText('发生错误')).toBeVisible();
    await page.getByText('点击重试').click();
    await expect(page.getByText('全部班级')).toBeVisible();
  }
});

test('root views lie on top of each other, and the back key belongs to the topmost', async ({ world, page }) => {
  await world.open({ as: 'teacher' });
  await page.getByRole('button', { name: '校园食谱' }).click();
  await expect(page.getByRole('heading', { name: '校园食谱' })).toBeVisible();
  await host(page, 'open', 'rn://BookStack');
  await expect(page.getByRole('heading', { name: '绘本馆' })).toBeVisible();

  await host(page, 'back');
  await expect(page.getByRole('heading', { name: '绘本馆' })).toBeHidden();
  await expect(page.getByRole('heading', { name: '校园食谱' })).toBeVisible();
  await page.getByRole('button', { name: '返回' }).click();
  await expect(page.getByRole('heading', { name: '校园食谱' })).toBeHidden();
  expect(await world.hostCalls('onBackPressed')).toHaveLength(2);
});

test('a later root view asks the host again, and starts anew for another child', async ({ world, page }) => {
  await world.open({ as: 'teacher', open: SELECT_CLASS });
  await page.getByRole('checkbox', { name: '小一班' }).click();
  await page.evaluate(() => {
    const { host } = window as unknown as { host: Host };
    const user = { userRole: 3, instId: 'other', teacherId: '77', isAuditAccount: 0 };
    host.answer('getUserInfo', () => new Promise((done) => addEventListener('answer', () => done(user))));
    host.open('rn://CommonStack?initialRoute=SelectClassScreen');
  });
  const newest = page.locator('[data-root-tag="2"]');
  await newest.getByRole('checkbox', { name: '大一班' }).click();
  await expect(newest.getByText('确定(1)')).toBeVisible();
  await page.evaluate(() => dispatchEvent(new Event('answer')));
  await expect(newest.getByText('确定(0)')).toBeVisible();
  await expect(page.locator('[data-root-tag="1"]').getByText('确定(1)')).toBeAttached();
});

test('the token reaches no log and no crash report', async ({ world, page }) => {
  const logged: string[] = [];
  page.on('console', (message) => logged.push(message.text()));
  await world.faults({ path: '/v1/contact/school/departments', status: 500, body: {} });
  await world.open({ as: 'teacher', open: SELECT_CLASS });
  await expect(page.getByText('发生错误')).toBeVisible();
  const token = (await world.asked('/v1/contact/school/departments'))[0]?.headers.authorization ?? '';
  expect(token).toContain('token-');

  await page.evaluate((secret) => {
    setTimeout(() => dispatchEvent(new ErrorEvent('error', { error: new Error(`Broken with ${secret}`) })));
  }, token);
  await expect.poll(async () => (await world.asked('/envelope/')).length).toBeGreaterThan(0);
  const reports = JSON.stringify(
    (await world.asked('/envelope/')).map(({ path, query, body }) => ({ path, query, body })),
  );
  expect(reports).toContain('Broken with [token]');
  expect(reports).not.toContain(token);
  expect(logged.join('\n')).not.toContain(token);
});

test('opening one stack evaluates no other', async ({ world, page }) => {
  await page.addInitScript(() => {
    const evaluated: string[] = [];
    Object.assign(window, { evaluated });
    type Define = (factory: (...args: unknown[]) => unknown, ...rest: unknown[]) => void;
    let define: Define;
    Object.defineProperty(window, '__d', {
      get: () => define,
      set: (given: Define) => {
        define = (factory, ...rest) =>
          given(
            (...args) => {
              evaluated.push(String(factory));
              return factory(...args);
            },
            ...rest,
          );
      },
    });
  });
  // A word that only the class picker's code holds tells whether it was evaluated.
  const hasRun = (text: string) =>
    page.evaluate(
      (part) => (window as unknown as { evaluated: string[] }).evaluated.some((code) => code.includes(part)),
      text,
    );

  await world.open({ as: 'teacher', open: 'AlbumStack' });
  await expect(page.getByRole('heading', { name: '在园时光' })).toBeVisible();
  expect(await hasRun('toggleGrade')).toBe(false);
  await world.open({ as: 'teacher', open: SELECT_CLASS });
  await expect(page.getByText('全部班级')).toBeVisible();
  expect(await hasRun('toggleGrade')).toBe(true);
});

type Host = { answer(method: string, value: unknown): void; open(link: string): void };
