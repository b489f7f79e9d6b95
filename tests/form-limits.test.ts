import { expect, test, type World } from './preview';
import { host, press, pressBackKey, sees, tap, visitOtherPage, waitForNoToast, webPage } from './userActions';

const FORMS = '/v1/affairs/customform';

/** A form for all families. */
const party = {
  ...{ instanceName: '聚会带什么', audience: 1, isRepeat: 1, endDate: '2099-12-31' },
  questions: [{ key: 'what', title: '带什么', widget: 'input', required: true }],
};

async function formFor(world: World, change?: { isRepeat: 0 } | { audience: 3 } | { endDate: string }) {
  const { instanceId } = await world
    .as('principal')
    .post<object, { instanceId: number }>(FORMS, { ...party, ...change });
  return { instanceId, link: `FormStack?initialRoute=SubmitScreen&instanceId=${instanceId}` };
}

test('a form that can be submitted only once shows the submission, and can be filled in again after that is deleted', async ({
  page,
  world,
}) => {
  await world.open({ as: 'parent', open: 'FormStack', scene: 'empty' });
  await sees(page, '学校还未创建台账'); // waits until the list is loaded, so that only the form fails
  const { instanceId, link } = await formFor(world, { isRepeat: 0 });
  await world.as('parent').post(`${FORMS}/submit`, { instanceId, answers: { what: '水果' } });
  await world.faults({ drop: true });
  await host(page, 'open', `rn://${link}`);
  await sees(page, '网络连接失败，请检查网络');
  await waitForNoToast(page); // until then, the page may still repeat its other requests by itself
  await world.faults();
  await press(page, '点击重试');
  await sees(page, '当前不允许重复提交');
  await press(page, '查看已提交记录');
  await press(page, /^李沐辰妈妈于/);
  await expect(page.getByRole('button', { name: '下载PDF' })).toBeVisible();
  await expect(page.getByRole('button', { name: '删除本次提交' })).toHaveCount(0);
  await host(page, 'close');

  await page.getByRole('tab', { name: '已提交' }).click();
  await expect(page.getByText('水果')).toBeVisible(); // waits for the second tab: the first one lists a form with the same name
  await tap(page, '聚会带什么');
  await press(page, '删除本次提交');
  await press(page, '确定');
  await sees(page, '删除成功');
  await expect(page.getByText('水果')).toHaveCount(0);
  await page.getByRole('tab', { name: '提交', exact: true }).click();
  await press(page, /^聚会带什么/);
  await expect(webPage(page).getByLabel('带什么')).toBeEditable();
});

test('a form that could be submitted only once can be submitted again as soon as the school allows it', async ({
  page,
  world,
}) => {
  await world.open({ as: 'parent', scene: 'empty' });
  const { instanceId } = await formFor(world, { isRepeat: 0 });
  await world.as('parent').post(`${FORMS}/submit`, { instanceId, answers: { what: '水果' } });
  await host(page, 'open', 'rn://FormStack');
  await press(page, /^聚会带什么/);
  await sees(page, '当前不允许重复提交');
  await pressBackKey(page);
  await world.as('principal').put(`${FORMS}/${instanceId}`, party);
  await page.waitForTimeout(1000); // an answer younger than that isn't asked for again
  // The phone still has the old form: it learns that an answer was submitted before it gets the new form.
  await world.faults({ path: `${FORMS}/${instanceId}`, delay: 1000 });
  await press(page, /^聚会带什么/);
  await expect.poll(() => world.requests('/isSubmit')).toHaveLength(2);
  await webPage(page).getByLabel('带什么').fill('蛋糕');
  await webPage(page).getByRole('button', { name: '提交' }).click();
  await sees(page, '蛋糕');
});

test('a form that is disabled while a parent fills it in says so, and still has the input when it is enabled again', async ({
  page,
  world,
}) => {
  await world.time('2026-12-30 18:00');
  await world.open({ as: 'parent' });
  const { instanceId, link } = await formFor(world, { endDate: '2026-12-31' });
  const setStatus = (status: 0 | 1) =>
    world.as('principal').patch(`${FORMS}/status/${instanceId}`, { id: instanceId, status });
  await host(page, 'open', `rn://${link}`);
  await webPage(page).getByLabel('带什么').fill('水果');
  await setStatus(0);
  await visitOtherPage(page);
  await sees(page, '当前表单已停用');
  await setStatus(1);
  await visitOtherPage(page);
  await expect(webPage(page).getByLabel('带什么')).toHaveValue('水果');
  await expect(page.getByText('当前表单已停用')).toHaveCount(0);

  await world.time('2027-01-01 08:00');
  await sees(page, '当前表单已过期');
  await host(page, 'close');
  await world.open({ as: 'teacher', open: link });
  await sees(page, '当前无需提交');
});

test("after a form opened by its code is submitted, the back key doesn't return to it, and a new form starts blank", async ({
  page,
  world,
}) => {
  await world.open({ as: 'principal', scene: 'empty' });
  const { link } = await formFor(world, { audience: 3 });
  await host(page, 'open', `rn://${link}`);
  await webPage(page).getByLabel('带什么').fill('水果');
  await webPage(page).getByRole('button', { name: '提交' }).click();
  await sees(page, '水果');
  await page.getByRole('tab', { name: '管理' }).click();
  await press(page, '新建台账');
  await press(page, '创建空白台账');
  await expect(webPage(page).getByLabel('台账名称')).toHaveValue('');
  for (let screen = 0; screen < 3; screen++) await pressBackKey(page);
  await expect(page.locator('[data-root-tag]')).toHaveCount(0);
});

test('a form that has been deleted says so, to the staff who manage it and to parents who open its link', async ({
  page,
  world,
}) => {
  await world.open({ as: 'principal', scene: 'empty' });
  const { instanceId, link } = await formFor(world);
  await host(page, 'open', 'rn://FormStack?initialRoute=FormManageScreen');
  await press(page, '聚会带什么');
  await press(page, '分享');
  await world.as('principal').delete(`${FORMS}/${instanceId}`);
  await press(page, '返回');
  await sees(page, '当前表单已删除');
  await expect(page.getByRole('button', { name: '编辑' })).toHaveCount(0);

  await world.open({ as: 'parent', open: link });
  await expect(page.getByText('该台账不存在或已删除')).toHaveCount(2); // in a toast and on the page
});

test('when the platform refuses to load a form, a tap on retry loads it, whether it is blank or already submitted', async ({
  page,
  world,
}) => {
  const { instanceId, link } = await formFor(world);
  const answer = { instanceId, answers: { what: '水果' } };
  const { submitId } = await world.as('parent').post<object, { submitId: number }>(`${FORMS}/submit`, answer);
  const filledIn = `FormStack?initialRoute=SubmitDetailScreen&instanceId=${instanceId}&submitId=${submitId}`;
  for (const open of [link, filledIn]) {
    await world.faults({ path: `${FORMS}/*`, status: 403, body: { message: '暂无权限' }, times: 1 });
    await world.open({ as: 'parent', open });
    await press(page, '点击重试');
    await expect(webPage(page).getByText('带什么').last()).toBeVisible();
    await expect(page.getByRole('button', { name: '点击重试' })).toHaveCount(0);
  }
});

test('on a screen taller than ten rows, the list of submissions shows more than its first ten', async ({
  page,
  world,
}) => {
  await page.setViewportSize({ width: 375, height: 1400 });
  await world.open({ as: 'parent', scene: 'empty' });
  const { instanceId } = await formFor(world);
  for (let dish = 1; dish <= 11; dish++) {
    await world.as('parent').post(`${FORMS}/submit`, { instanceId, answers: { what: `第${dish}道菜` } });
  }
  await host(page, 'open', 'rn://FormStack?initialRoute=SubmitListScreen');
  await expect(page.getByText(/^第\d+道菜$/)).toHaveCount(11);
});
