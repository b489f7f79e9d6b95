import { photo, pick } from './files';
import { expect, test } from './preview';
import { button, holdRequests, host, press, sees, sign, tap, waitForNoToast, webPage } from './userActions';

const quotation = { name: '报价.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF') };

test('a purchase request is designed, approved by the director, refused by the principal, and submitted again', async ({
  page,
  world,
}) => {
  await test.step('the principal designs the form for purchase requests', async () => {
    await world.open({ as: 'principal', open: 'WorkflowStack?initialRoute=ApprovalManageScreen', scene: 'empty' });
    await press(page, '新建审批');
    await press(page, '采购申请');
    const designer = webPage(page);
    for (const [place, name] of ['陈思远', '林慧敏'].entries()) {
      await designer.getByRole('button', { name: '添加审批人' }).click();
      await designer.getByLabel('教职工').nth(place).selectOption(name);
    }
    await designer.getByLabel('同意时需要手写签名').check();
    await designer.getByRole('button', { name: '发布' }).click();
    await press(page, '采购申请');
    await expect(webPage(page).getByLabel('预计金额')).toBeVisible();
  });

  const apply = async (what: string, amount: string) => {
    await press(page, '采购申请');
    await webPage(page).getByLabel('采购物品').fill(what);
    await webPage(page).getByLabel('预计金额').fill(amount);
    await webPage(page).getByLabel('需要日期').fill('2026-12-20');
    await pick(page, () => webPage(page).getByText('添加文件').click(), photo(200, 100));
    await expect(webPage(page).getByText('photo.png')).toBeVisible();
    await webPage(page).getByRole('button', { name: '提交' }).click();
    await tap(page, what);
  };

  await test.step('a teacher submits a purchase request', async () => {
    await world.open({ as: 'teacher', open: 'WorkflowStack' });
    await apply('户外平衡车', '900');
  });

  await test.step('the director reads the request and writes why he agrees', async () => {
    await world.open({ as: 'director', open: 'ApprovalStack' });
    await world.faults({ path: '/workflow/detail', status: 502 });
    const answerLate = await holdRequests(page, '**/approval/instances/*');
    await tap(page, '张雨婷的采购申请');
    await sees(page, '网页加载失败，请稍后再试');
    answerLate();
    await expect(page.getByRole('heading', { name: '采购申请' })).toBeVisible();
    await expect(button(page, '同意')).toHaveCount(0); // nobody decides on what can't be read
    await world.faults();
    await press(page, '点击重试');
    await press(page, '同意');
    await page.getByPlaceholder('请输入审批意见(非必填)').fill('孩子们需要');
    await pick(page, () => press(page, '上传图片'), photo(300, 200));
    await expect(page.getByLabel('查看图片1')).toBeVisible();
    await pick(page, () => press(page, '文件'), quotation);
    await sees(page, quotation.name);
  });

  await test.step('he approves it after his signature has been saved completely', async () => {
    await press(page, '提交');
    await sees(page, '请先签名');
    await webPage(page).getByLabel('签名区').scrollIntoViewIfNeeded();
    const store = '**/api/signature';
    const submit = button(page, '提交');
    // Each stroke is saved by a request of its own: the first one is late, the second one fails.
    const release = Promise.withResolvers<void>();
    await page.route(store, (route) => release.promise.then(() => route.continue()), { times: 1 });
    await expect(async () => {
      await sign(page); // strokes are ignored until the refused request has ended
      await expect(webPage(page).getByText('请在此处签名')).toBeHidden({ timeout: 500 });
    }).toPass();
    await expect(submit).toHaveAttribute('aria-busy', 'true');
    await sign(page);
    await page.route(store, (route) => route.abort(), { times: 1 });
    release.resolve();
    await expect(submit).toHaveAttribute('aria-busy', 'false');
    await press(page, '提交');
    await sees(page, '签名可能没有保存完整，仍要提交吗？');
    await press(page, '重新签名');
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
    await webPage(page).getByText('清除').click();
    // A new login reloads the signature pad, which is empty then.
    await host(page, 'renewLogin');
    await host(page, 'emit', 'activity_on_resume');
    await press(page, '提交');
    await sees(page, '请先签名');
    await waitForNoToast(page);
    const stored = page.waitForResponse(store);
    await sign(page);
    const signature = await (await stored).json();
    await expect(submit).toHaveAttribute('aria-busy', 'false');
    await press(page, '提交');
    await expect(webPage(page).getByText('孩子们需要')).toBeVisible();
    const decisions = await world.requests('/agree');
    const attachments = [{ type: 'image' }, { type: 'file', name: quotation.name }];
    expect(decisions.map(({ body }) => body)).toMatchObject([
      { sign: '' },
      { sign: '' },
      { sign: signature.url, attachments },
    ]);
    await press(page, '返回');
    await expect(page.getByText('张雨婷的采购申请')).toHaveCount(0);
  });

  await test.step('the principal refuses the request', async () => {
    await world.open({ as: 'principal', open: 'WorkflowStack?initialRoute=ApprovalCenterScreen' });
    await sees(page, '待办(1)');
    await tap(page, '张雨婷的采购申请');
    await press(page, '拒绝');
    await page.getByPlaceholder('请输入审批意见(非必填)').fill('本月预算已用完');
    await press(page, '返回');
    await press(page, '继续填写');
    // The platform gets the refusal, but its answer is lost: the page loads the result.
    await world.faults({ path: '*/refuse', lose: true, times: 1 });
    await press(page, '提交');
    await sees(page, '网络中断，可能已提交成功');
    await expect(webPage(page).getByText('本月预算已用完')).toBeVisible();
    await press(page, '返回');
    await sees(page, '待办');
    await page.getByRole('tab', { name: '已办' }).click();
    await sees(page, '已拒绝');
    await tap(page, '发起审批');
    await tap(page, '审批中心');
    await expect(page.getByRole('tab', { name: '已办', selected: true })).toBeVisible(); // still the same tab
  });

  await test.step('the teacher reads the reason, submits another request, and withdraws it', async () => {
    await world.open({ as: 'teacher', open: 'WorkflowStack?initialRoute=ApprovalCenterScreen&activeTab=3' });
    await tap(page, '张雨婷的采购申请');
    await expect(webPage(page).getByText('本月预算已用完')).toBeVisible();
    await press(page, '返回');
    await tap(page, '发起审批');
    await apply('水彩颜料', '90');
    await press(page, '撤回');
    await press(page, '确定');
    await sees(page, '已撤回');
  });

  await test.step('a request that has just been refused can’t be withdrawn', async () => {
    await tap(page, '发起审批');
    await apply('积木', '50');
    await sees(page, '撤回');
    await world.as('director').put('/v1/affairs/approval/tasks/100000301/refuse', { comment: '库房里还有' });
    await press(page, '撤回');
    await press(page, '确定');
    await sees(page, '该申请已经结束，不能撤回');
    await expect(webPage(page).getByText('库房里还有')).toBeVisible();
    await expect(button(page, '撤回')).toHaveCount(0);
    await press(page, '返回');
  });

  await test.step('when the possible actions fail to load, the page offers a retry instead of the old actions', async () => {
    await world.faults({ path: '*/approval/instances/*', status: 500 });
    await tap(page, '水彩颜料');
    await sees(page, '操作加载失败，点击重试');
  });

  await test.step('a colleague can’t open the teacher’s request', async () => {
    await world.faults();
    await world.open({ as: 'otherTeacher', open: 'WorkflowStack?initialRoute=SubmitDetailScreen&instanceId=1000001' });
    await sees(page, '该申请没有对您开放');
    await expect(page.getByText('操作加载失败，点击重试')).toHaveCount(0);
  });
});
