import type { Page } from '@playwright/test';
import { expect, test, type World } from './preview';
import { host, press, sees, tap, waitForNoToast } from './userActions';

type WaitingItems = { data: { bizId: number }[] };

/** The ids of all items that wait for a decision. Journeys use them to clear what a new school begins with. */
async function waitingIds(world: World, typeId: number) {
  const path = `/v1/affairs/audit/list?page=1&perPage=500&typeId=${typeId}`;
  return (await world.as('principal').get<WaitingItems>(path)).data.map(({ bizId }) => bizId);
}

/** Scrolls down from the first row, through all pages of the list, until the text is in view. */
async function scrollTo(page: Page, text: string) {
  await page.getByRole('checkbox').first().hover();
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(page.getByText(text, { exact: true })).toBeInViewport({ timeout: 200 });
  }).toPass();
}

/** Pulls the list down to reload it, until it shows the text. */
async function pullDownUntil(page: Page, text: string) {
  await page.getByRole('checkbox').first().hover();
  await expect(async () => {
    await page.mouse.wheel(0, -2000);
    await expect(page.getByText(text, { exact: true })).toBeInViewport({ timeout: 500 });
  }).toPass();
}

test('one child who asks to join is refused with a reason, eight are admitted in one batch', async ({
  page,
  world,
}) => {
  const principal = world.as('principal');
  await principal.post('/v1/contact/scan/audit', { bizIds: await waitingIds(world, 5), status: 2 });
  const classId = await world.id('小一班');
  for (const userName of ['一', '二', '三', '四', '五', '六', '七', '八', '九'].map((number) => `江小${number}`)) {
    const relList = [{ relation: 2, mobile: '13700000002' }];
    await world.as('parent').post('/v1/contact/scan/student', { userName, gender: 1, classId, relList });
  }

  await world.faults({ path: '*/audit/type', status: 500 });
  await world.open({ as: 'principal', open: 'ApprovalStack?initialRoute=TeacherIndexScreen&type=5' });
  await sees(page, '点击重试');
  await world.faults();
  await press(page, '点击重试');
  await waitForNoToast(page);
  await press(page, '审核通过');
  await sees(page, '请选择需要审核的申请');
  await page.getByRole('checkbox', { name: '江小九申请加入班级' }).click();
  await press(page, '审核不通过');
  await page.getByPlaceholder('请输入不通过原因').fill('班级已满');
  await press(page, '确定');
  await sees(page, '操作完成');
  expect(await world.requests('/v1/contact/scan/audit')).toMatchObject([{ body: { status: 2, remark: '班级已满' } }]);

  // The next family doesn't get the same reason.
  await page.getByRole('checkbox', { name: '江小八申请加入班级' }).click();
  await press(page, '审核不通过');
  await expect(page.getByPlaceholder('请输入不通过原因')).toHaveValue('');
  await press(page, '取消');
  await page.getByRole('checkbox', { name: '全选' }).click();
  await sees(page, '已选8条');

  // Opening one of them, or switching to another tab, keeps the ticks.
  await tap(page, '江小三申请加入班级');
  await expect(page.getByRole('textbox', { name: '姓名' })).toHaveValue('江小三');
  await press(page, '返回');
  await page.getByRole('tab', { name: '班级动态' }).click();
  await expect(page.getByText('周末和宝贝一起做了小饼干', { exact: false }).first()).toBeVisible();
  await page.getByRole('tab', { name: '入园申请' }).click();
  await sees(page, '已选8条');

  await press(page, '审核通过');
  await sees(page, '确定审核通过已选择的申请？');
  await press(page, '确定');
  await sees(page, '操作完成');
  await expect(page.getByText('江小一申请加入班级')).toBeHidden();
  expect(await world.requests('/v1/contact/scan/audit')).toHaveLength(2);
  expect(await world.id('江小八')).toBeGreaterThan(0);
});

test('when a colleague has already reviewed a ticked comment, the principal is told and can approve the others', async ({
  page,
  world,
}) => {
  const principal = world.as('principal');
  const review = '/v1/moment/comments/review';
  await principal.put(review, { commentId: await waitingIds(world, 7), status: 1 });
  const classId = await world.id('小一班');
  const moment = await world.as('teacher').post<object, { id: number }>('/v1/moments', { classId, content: '风筝节' });
  for (let number = 1; number <= 23; number++) {
    await world.as('parent').post(`/v1/moments/${moment.id}/comments`, { content: `第${number}条` });
  }

  await world.open({ as: 'principal', open: 'ApprovalStack?initialRoute=TeacherIndexScreen&type=7' });
  await expect(page.getByRole('tab', { name: '动态评论' })).toBeInViewport({ ratio: 1 });
  await sees(page, '第23条');
  await world.as('director').put(review, { commentId: (await waitingIds(world, 7)).slice(0, 3), status: 1 });
  await scrollTo(page, '第1条');
  await expect(page.getByText('第12条', { exact: true })).toHaveCount(1); // once, although the rows have moved up
  await page.getByRole('checkbox', { name: '第2条', exact: true }).click();
  await press(page, '审核通过');
  await press(page, '确定');
  await expect(page.getByText('第2条', { exact: true })).toHaveCount(0);
  await expect(page.getByText('第1条', { exact: true })).toBeInViewport(); // the list keeps its scroll position
  await page.getByRole('checkbox', { name: '全选' }).click();
  await sees(page, '已选19条');

  // Opens the moment on the host's page, and goes back.
  await page.getByText('第1条', { exact: true }).click();
  const [link] = await world.hostCalls('launch');
  expect(link?.args).toEqual([`app://app/moment/details?momentId=${moment.id}`]);
  const countListRequests = async () => (await world.requests('/audit/list')).length;
  const before = await countListRequests();
  await host(page, 'back');
  await expect.poll(countListRequests).toBe(before + 2); // both pages of the list are reloaded before the colleague decides
  await sees(page, '已选19条');

  const [reviewed] = await waitingIds(world, 7);
  await world.as('director').put(review, { commentId: [reviewed], status: 2 });
  await press(page, '审核通过');
  await press(page, '确定');
  await sees(page, '部分评论已经审核过，请刷新后重试');
  await sees(page, '已选18条');
  await press(page, '审核通过');
  await press(page, '确定');
  await sees(page, '审核完成');
  await expect(page.getByRole('checkbox')).toHaveCount(0);
  expect(await waitingIds(world, 7)).toEqual([]);
});

test("a moment reviewed on the host's page disappears from the list, and a moment with an unreadable summary shows its title", async ({
  page,
  world,
}) => {
  const principal = world.as('principal');
  const review = '/v1/moments/review';
  await principal.put(review, { momentId: await waitingIds(world, 6), status: 1 });
  const classId = await world.id('小一班');
  for (let day = 1; day <= 12; day++) await world.as('parent').post('/v1/moments', { classId, content: `第${day}天` });

  const data = [
    { typeId: '1', typeName: '审批', count: 0 },
    { typeId: '6', typeName: '动态', count: 2 },
  ];
  await world.faults({ path: '*/audit/type', status: 200, body: { data } });
  await world.open({ as: 'principal', open: 'ApprovalStack?initialRoute=TeacherIndexScreen&type=6' });
  await scrollTo(page, '第1天');
  await page.getByRole('checkbox', { name: '全选' }).click();
  await sees(page, '已选12条');
  const [newest] = await waitingIds(world, 6);
  await principal.put(review, { momentId: [newest], status: 1 });
  await host(page, 'emit', 'audit_moment_complete', undefined);
  await sees(page, '已选11条');
  await world.as('parent').post('/v1/moments', { classId, content: '第13天' });
  await pullDownUntil(page, '第13天');
  await sees(page, '已选11条');

  await press(page, '审核不通过');
  await sees(page, '确定审核不通过已选择的动态？');
  await press(page, '确定');
  await sees(page, '审核完成');
  const [sent] = await world.requests(review);
  expect(sent?.body).toMatchObject({ status: 2 });

  // A colleague decides on the last ticked moment first: no question is left on the screen.
  await world.as('parent').post('/v1/moments', { classId, content: '去看海' });
  await host(page, 'emit', 'audit_moment_complete', undefined);
  await sees(page, '去看海');
  await page.getByRole('checkbox', { name: '全选' }).click();
  await principal.put(review, { momentId: await waitingIds(world, 6), status: 1 });
  await waitForNoToast(page);
  await press(page, '审核通过');
  await press(page, '确定');
  await sees(page, '部分动态已经审核过，请刷新后重试');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  const item = { bizId: 7, time: 0, status: 1, remark: '', title: '看不懂的动态', abstract: '{' };
  await world.faults({ path: '*/audit/list', status: 200, body: { data: [item] } });
  await host(page, 'emit', 'audit_moment_complete', undefined);
  await sees(page, '看不懂的动态');

  // A user who has nothing to review sees an empty page.
  await world.faults({ path: '*/audit/type', status: 200, body: { data: null } });
  await world.open({ as: 'teacher', open: 'ApprovalStack' });
  await sees(page, '暂无数据');
});
