import type { Page, Route } from '@playwright/test';
import { note, noteField } from './entrustNotes';
import { expect, test, type World } from './preview';
import { host, leaveApp, press, sees, tap, visitOtherPage, webPage } from './userActions';

// Pages reload by themselves: the user notices it only if something has changed.

/** Publishes `count` notices to the whole school. The last one is the newest. */
async function publish(world: World, count: number) {
  const notice = { type: 1, cover: '/cover.png', content: '<p>你好</p>', isTop: 0, isSign: 0, scopeType: 4 };
  for (let number = 1; number <= count; number++) {
    await world.time(`2026-12-01 08:${String(number).padStart(2, '0')}`);
    await world.as('principal').post('/v1/interaction/notices', { ...notice, title: `第${number}条` });
  }
}

/** Reloads the list by a visit to another page. The answer is held back until the returned function is called. */
async function reloadList(page: Page) {
  const list = '**/notices/mine*';
  const answer = Promise.withResolvers<void>();
  await page.route(list, (route) => answer.promise.then(() => route.continue()), { times: 1 });
  const request = page.waitForRequest(list);
  await visitOtherPage(page);
  await request;
  return answer.resolve;
}

async function scrollTo(page: Page, text: string) {
  await page.mouse.move(180, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(page.getByText(text, { exact: true })).toBeInViewport({ timeout: 200 });
  }).toPass();
}

test('a list doesn’t move while it reloads, and still loads its next page at the end', async ({ page, world }) => {
  await world.open({ as: 'principal', open: 'NoticeStack', scene: 'empty' });
  await sees(page, '暂无数据');
  const answerEmpty = await reloadList(page);
  await expect(page.getByText('加载中...')).toHaveCount(0);
  await sees(page, '暂无数据');
  await publish(world, 21);
  answerEmpty();
  await sees(page, '第21条');

  const answerFirst = await reloadList(page);
  await scrollTo(page, '第12条'); // the last one of the first page
  answerFirst();
  await scrollTo(page, '没有更多数据了');
  const end = page.getByText('没有更多数据了');
  const place = await end.boundingBox();
  const answerAll = await reloadList(page);
  expect(await end.boundingBox()).toEqual(place);
  answerAll();
});

test('a list that hasn’t loaded yet never says that it is empty, even after a pull to refresh', async ({
  page,
  world,
}) => {
  const list = { path: '*/dose/list/teacher' };
  const pull = async () => {
    await page.mouse.move(180, 400);
    await page.mouse.wheel(0, -300);
    await expect(page.getByRole('progressbar').first()).toBeVisible();
  };
  await world.faults({ ...list, status: 429, delay: 3000 });
  await world.open({ as: 'teacher', open: 'MedicineStack' });
  await sees(page, '加载中...');
  await pull();
  await expect(page.getByText('暂时没有相关数据')).toHaveCount(0);
  await sees(page, '发生错误');
  await pull();
  await expect(page.getByText('发生错误')).toBeVisible();
  await expect(page.getByText('暂时没有相关数据')).toHaveCount(0);
});

test('the earlier pages of a list stay when the next one fails, and the user can retry', async ({ page, world }) => {
  await world.open({ as: 'principal', scene: 'empty' });
  await publish(world, 21);
  const second = /notices\/mine\?.*page=2/;
  await page.route(second, (route) => route.fulfill({ status: 403, json: { message: '暂时无法使用' } }));
  await world.open({ as: 'principal', open: 'NoticeStack' });
  await scrollTo(page, '点击重新加载');
  await sees(page, '第12条');
  await page.unroute(second);
  await tap(page, '点击重新加载');
  await scrollTo(page, '第1条');
});

test('a list shows new entries when the user comes back to the app', async ({ page, world }) => {
  await world.open({ as: 'principal', open: 'NoticeStack', scene: 'empty' });
  await sees(page, '暂无数据');
  await world.time('2026-12-01 07:00');
  await leaveApp(page, () => publish(world, 1)); // an hour later
  await sees(page, '第1条');
});

test('the next page of a list still loads if an entry is deleted during its request', async ({ page, world }) => {
  await world.open({ as: 'principal', open: 'NoticeStack', scene: 'empty' });
  await publish(world, 21);
  await visitOtherPage(page);
  await sees(page, '第21条');
  const next = '**/notices/mine*page=2*';
  const nextPageRequest = page.waitForRequest(next);
  await page.route(next, () => {}, { times: 1 });
  await scrollTo(page, '第12条');
  await nextPageRequest;
  await tap(page, '第12条');
  await press(page, '删除');
  await press(page, '确定');
  await sees(page, '第10条');
});

test('a stale response doesn’t hide a note that the user has just added', async ({ page, world }) => {
  await world.open({ as: 'parent', open: 'EntrustStack' });
  const field = page.getByRole('textbox');
  const answer = Promise.withResolvers<void>();
  const staleAnswer = Promise.withResolvers<void>();
  const holdOnce = async (route: Route) => {
    const response = await route.fetch();
    staleAnswer.resolve();
    await answer.promise;
    await route.fulfill({ response }).catch(() => {}); // the app has given up this request
  };
  await page.route('**/entrust/parent/list/*', holdOnce, { times: 1 });
  await visitOtherPage(page);
  await staleAnswer.promise;
  await press(page, '添加');
  await field.fill('带着红色的伞');
  await press(page, '提交');
  await expect(field).toHaveCount(0);
  answer.resolve();
  await sees(page, '带着红色的伞');
});

test('a list that is opened again within a moment shows what was added meanwhile', async ({ page, world }) => {
  await world.open({ as: 'parent' });
  await page.evaluate(() => {
    const moment = Date.now();
    window.Date = class extends Date {
      static now = () => moment; // on a machine so fast that nothing takes any time
    } as DateConstructor;
  });
  await host(page, 'open', 'rn://EntrustStack');
  await expect(note(page, '李沐辰的妈妈').first()).toBeVisible();
  await host(page, 'close');
  await host(page, 'open', 'rn://EntrustStack?initialRoute=IndexScreen');
  await noteField(page).fill('带着红色的伞');
  await press(page, '提交');
  await expect(noteField(page)).toHaveCount(0);
  await host(page, 'open', 'rn://EntrustStack');
  await expect(note(page, '带着红色的伞')).toBeVisible();
});

test('the web page of a form loads once, even if the user visits another page meanwhile', async ({ page, world }) => {
  const form = { instanceName: '借伞', audience: 2, isRepeat: 1, questions: [{ title: '几把', widget: 'input' }] };
  const path = '/v1/affairs/customform';
  const { instanceId } = await world.as('principal').post<object, { instanceId: number }>(path, form);
  const submitForm = world.as('principal').post<object, { submitId: number }>;
  const { submitId } = await submitForm(`${path}/submit`, { instanceId, answers: {} });
  const countLoads = async (name: string) => (await world.requests(`/form/${name}`, 'GET')).length;

  await world.open({ as: 'principal', open: `FormStack?initialRoute=FormDetailScreen&instanceId=${instanceId}` });
  await expect(webPage(page).getByText('几把')).toBeVisible();
  await press(page, '分享');
  await press(page, '返回');
  await press(page, '停用');
  await sees(page, '启用');
  expect(await countLoads('preview')).toBe(1);

  const detail = `FormStack?initialRoute=SubmitDetailScreen&instanceId=${instanceId}&submitId=${submitId}`;
  await world.open({ as: 'principal', open: detail });
  await expect(webPage(page).getByText('几把')).toBeVisible();
  const reloaded = page.waitForResponse(`**${path}/submit/${submitId}`);
  await visitOtherPage(page);
  await reloaded;
  expect(await countLoads('detail')).toBe(1);
});

test('a page reloads when the user comes back from setting the clock of the phone back', async ({ page, world }) => {
  await world.open({ as: 'teacher', open: 'NoticeStack' });
  await sees(page, '发通知');
  await page.waitForLoadState('networkidle'); // all that opens with the page has loaded
  const countRequests = async () => (await world.requests('', 'GET')).length;
  const before = await countRequests();
  await leaveApp(page, () =>
    page.evaluate(() => {
      window.Date = class extends Date {
        static now = () => super.now() - 8 * 3600_000;
      } as DateConstructor;
    }),
  );
  await expect.poll(countRequests).toBeGreaterThan(before);
});
