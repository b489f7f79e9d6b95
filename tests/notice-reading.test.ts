import type { Page } from '@playwright/test';
import type { NoticeForm, NoticeItem } from '#/screens/notice/requests/notices';
import { expect, test, type World } from './preview';
import { chooseOption, host, press, sees, signAndSave, waitForNoToast, webPage } from './userActions';

const STAFF = 'NoticeStack';
const PARENTS = 'NoticeStack?initialRoute=ParentIndexScreen';
const LIST = '/v1/interaction/notices';

const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name }).last();
const card = (page: Page, title: string) => page.getByRole('button', { name: title });

async function openNotice(page: Page, title: string) {
  await card(page, title).click();
  await expect(webPage(page).getByRole('heading', { name: title })).toBeVisible();
}

async function signNotice(page: Page) {
  await press(page, /签字$/);
  await signAndSave(page);
}

test('a parent reads and signs a notice, and the teacher sees who has signed it', async ({ page, context, world }) => {
  await world.open({ as: 'parent', open: PARENTS });
  const notice = card(page, '小一班家长会通知');
  await expect(notice).toContainText('未读');
  await expect(notice).toContainText('去签字>>');
  await world.faults({ path: '/scripts/*', drop: true });
  await notice.click();
  await expect(webPage(page).locator('body')).toBeAttached(); // the web page is there, but blank
  await expect(page.getByText('加载中...')).toBeVisible();
  await expect(page.getByRole('button', { name: '去签字' })).toHaveCount(0); // nobody signs what can't be read
  await world.faults();
  await press(page, '返回');
  await openNotice(page, '小一班家长会通知');
  await signNotice(page);
  await sees(page, '提交成功');
  await expect(page.getByText(/^王雨晴于 .+ 签字$/)).toBeVisible();
  await expect(page.getByRole('button', { name: '修改签字' })).toBeVisible();
  await expect(page.getByText(/编辑|删除|复制|统计/)).toHaveCount(0);
  await press(page, '返回');
  await expect(notice).toContainText('已读');
  await expect(notice).toContainText('已签字');

  const teacher = await world.open({ as: 'teacher', open: STAFF }, await context.newPage());
  await openNotice(teacher, '小一班家长会通知');
  await press(teacher, /点击查看统计详情/);
  await expect(teacher.getByRole('tab')).toHaveText([/^未读/, /^已读/, /^未签字/, /^已签字/]);
  await tab(teacher, /^已签字/).click();
  await teacher
    .getByRole('button', { name: /^小一班/ })
    .last()
    .click();
  await expect(tab(teacher, /^已签字/)).toHaveAttribute('aria-selected', 'true');
  await expect(teacher.getByText('李沐辰')).toBeVisible();
  await expect(teacher.getByRole('img', { name: '签名' }).first()).toBeVisible();
});

/** Lets the teacher write a notice to everybody, which the principal has to approve. Returns its id. */
async function sendForReview(world: World, title: string) {
  await world.as('teacher').post<Partial<NoticeForm>>(LIST, {
    ...{ type: 1, title, cover: `${process.env.PREVIEW}production/photos/kite.jpg`, content: '<p>请带好水壶</p>' },
    ...{ isTop: 0, isSign: 0, scopeType: 4 },
  });
  const { data = [] } = await world.as('principal').get<{ data?: NoticeItem[] }>(`${LIST}/pending`);
  return data.find((notice) => notice.title === title)?.noticeId;
}

test('the principal reviews single notices and batches, and a batch holds no notice that is already reviewed', async ({
  page,
  world,
}) => {
  const spring = await sendForReview(world, '周五春游');
  const dumplings = await sendForReview(world, '冬至包饺子');
  await world.open({ as: 'principal', open: STAFF });
  await tab(page, '待审核').click();
  await press(page, '审核通过');
  await sees(page, '请选择需要审核的通知');

  const checkbox = (title: string) => page.getByRole('checkbox', { name: title });
  await checkbox('冬至包饺子').click();
  await openNotice(page, '冬至包饺子');
  await press(page, '不通过');
  await page.getByPlaceholder('请输入不通过原因').fill('请补充时间');
  await waitForNoToast(page);
  await world.faults({ path: '*/approve', status: 500, body: { message: '服务器开小差了' }, times: 1 });
  await press(page, '确定');
  await sees(page, '服务器开小差了');
  await press(page, '确定'); // the reason is still in its field
  await sees(page, '审核完成');
  await expect(checkbox('冬至包饺子')).toBeHidden();

  await checkbox('周五春游').click();
  await expect(page.getByText('已选1条')).toBeVisible();
  await press(page, '审核通过');
  await waitForNoToast(page);
  await world.faults({ path: '*/pending', status: 500, body: { message: '服务器开小差了' } });
  await press(page, '确定');
  await sees(page, '服务器开小差了');
  await world.faults();
  await press(page, '确定'); // the question is still open
  await expect(checkbox('周五春游')).toBeHidden();
  await expect(page.getByText(/^已选/)).toBeHidden();
  const decisions = (await world.requests('/approve')).map(({ body }) => body);
  expect(decisions).toEqual([
    { noticeIds: [dumplings], auditStatus: 2, remark: '请补充时间' },
    { noticeIds: [dumplings], auditStatus: 2, remark: '请补充时间' },
    { noticeIds: [spring], auditStatus: 1, remark: '' },
  ]);

  await tab(page, '园所通知').click();
  await expect(card(page, '周五春游')).toBeVisible();
});

test('a reviewed notice does not come back to the list when an older response arrives late', async ({
  page,
  world,
}) => {
  await sendForReview(world, '周五春游');
  await world.open({ as: 'principal', open: STAFF });
  await tab(page, '待审核').click();
  const release = Promise.withResolvers<void>();
  await openNotice(page, '周五春游');
  await page.route(
    '**/notices/pending*',
    async (route) => {
      const response = await route.fetch();
      await release.promise;
      await route.fulfill({ response });
    },
    { times: 1 },
  );
  await press(page, '返回');

  await page.getByRole('checkbox', { name: '周五春游' }).click();
  await press(page, '审核通过');
  await press(page, '确定');
  await sees(page, '审核完成');
  release.resolve();
  await expect(page.getByText('周五春游')).toHaveCount(0);
});

test('a notice that is deleted while it is read can no longer be signed', async ({ page, context, world }) => {
  await world.open({ as: 'parent', open: PARENTS });
  await openNotice(page, '小一班家长会通知');

  const teacher = await world.open({ as: 'teacher', open: STAFF }, await context.newPage());
  await openNotice(teacher, '小一班家长会通知');
  await press(teacher, '删除');
  await press(teacher, '确定');
  await sees(teacher, '删除成功');
  await expect(card(teacher, '小一班家长会通知')).toBeHidden();

  await page.bringToFront();
  await signNotice(page);
  await expect(page.getByRole('button', { name: '点击重试' })).toBeVisible(); // the signature's page has closed
  await expect(page.getByText('该通知不存在或已删除').first()).toBeVisible();
  await expect(page.getByRole('button', { name: /签字$/ })).toBeHidden();
  await press(page, '返回');
  await expect(card(page, '本周五提前离园的通知')).toBeVisible();
  await expect(card(page, '小一班家长会通知')).toBeHidden();
});

test('an open notice stays readable when the connection is lost', async ({ page, world }) => {
  await world.open({ as: 'teacher', open: 'NoticeStack?initialRoute=NoticeDetailScreen&noticeId=20' });
  await press(page, /点击查看统计详情/);
  await world.faults({ drop: true });
  await press(page, '返回');
  await sees(page, '网络连接失败，请检查网络');
  await expect(page.getByRole('button', { name: /点击查看统计详情/ })).toBeVisible();
});

test('the list marks a notice as read after it was opened in another root view', async ({ page, world }) => {
  await world.open({ as: 'parent', open: PARENTS });
  await expect(card(page, '小一班家长会通知')).toContainText('未读');
  await host(page, 'open', 'rn://NoticeStack?initialRoute=NoticeDetailScreen&noticeId=20');
  await expect(webPage(page).getByRole('heading', { name: '小一班家长会通知' })).toBeVisible();
  await press(page, '返回');
  await expect(card(page, '小一班家长会通知')).toContainText('已读');
});

test('a list that fails to load can be loaded again, and so can its next pages', async ({ page, world }) => {
  await world.faults({ path: LIST, status: 500, body: {} });
  await world.open({ as: 'parent', open: PARENTS });
  await expect(page.getByText('数据获取失败！')).toBeVisible();
  await world.faults();
  await press(page, '点击重试');
  await expect(card(page, '亲子运动会邀请函')).toBeVisible();

  await world.faults({ path: LIST, status: 500, body: {} });
  await card(page, '亲子运动会邀请函').hover();
  const retry = page.getByText('点击重新加载');
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(retry).toBeVisible({ timeout: 200 });
  }).toPass();
  await world.faults();
  await retry.click();
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(page.getByText('没有更多数据了')).toBeInViewport({ timeout: 200 });
  }).toPass();
});

test('staff filter the notices by class, and search all notices', async ({ page, world }) => {
  await world.open({ as: 'teacher', open: STAFF });
  await expect(tab(page, '园所通知')).toBeVisible();
  await expect(tab(page, '待审核')).toBeHidden();
  await tab(page, '园所通知').click();
  const ofOwnClass = card(page, '小一班家长会通知');
  await expect(ofOwnClass).toBeVisible();

  await press(page, '筛选班级');
  await chooseOption(page, '小二班');
  await expect(ofOwnClass).toBeHidden();
  await expect(card(page, '亲子运动会邀请函')).toBeVisible();

  // Choosing a grade without a class removes the filter.
  await press(page, '筛选班级');
  await chooseOption(page, '中班');
  await expect(ofOwnClass).toBeVisible();

  await press(page, '搜索');
  const { length } = await world.requests(LIST);
  await page.getByPlaceholder('搜索').fill('家长会');
  expect(await world.requests(LIST)).toHaveLength(length); // it waits for the search key
  await page.keyboard.press('Enter');
  await expect(card(page, '小一班家长会通知')).toBeVisible();
  expect((await world.requests(LIST)).at(-1)?.query).toEqual({ page: '1', pageSize: '10', keyword: '家长会' });
});

test('a draft is deleted only after a confirmation', async ({ page, world }) => {
  await world.open({ as: 'teacher', open: STAFF });
  await press(page, '发通知');
  await press(page, '新建空白通知');
  await page.getByPlaceholder('请输入标题').fill('周五春游');
  await press(page, '返回');
  await press(page, '保存');
  await press(page, '返回');
  await tab(page, '草稿').click();
  for (const answer of ['取消', '确定']) {
    await expect(card(page, '周五春游')).toBeVisible();
    await press(page, '删除草稿');
    await press(page, answer);
  }
  await expect(card(page, '周五春游')).toBeHidden();
  await expect(page.getByText('暂无数据')).toBeVisible();
});
