/*
 * Plays a school's purchase of the video service on behalf of parents, from choosing children to a
 * paid order. Each test drives the pages as a user would, while world signs users in, sets the
 * time, makes requests fail and records what the pages sent. The outcome is checked on several
 * sides: the text on the screen, the recorded orders, and the end dates or wallet balance that the
 * server then reports. A time or fault has to be set before the step that depends on it.
 */
import type { Page } from '@playwright/test';
import type { ProxyOrder, StudentServiceStatus } from '../src/screens/tavrelBaby/requests/proxyOpen';
import type { OrderNumbers } from '../src/store/usePaymentStore';
import { cashier, finishPayment, proveTransfer } from './paying';
import { expect, test, type World } from './preview';
import { button, chooseOption, pinyinKeyboard, press, sees, waitForNoToast } from './userActions';
import { balanceOf } from './wallet';

const home = 'TavrelStack?initialRoute=ProxyOpenScreen';

/**
 * The bodies of the orders that the pages sent, oldest first. Orders posted through world.as are
 * not among them: the second test posts two that way and still expects an empty list here.
 */
const orders = async (world: World) =>
  (await world.requests('/video/open', 'POST')).map(({ body }) => body as ProxyOrder);

/** When the video ends for each parent of a child; 0 if it was never opened. */
async function endsFor(world: World, name: string) {
  // Only this class is asked for, so a child of another class gives undefined instead of a list,
  // which fails a comparison with [0].
  const query = `schDeptIds[]=${await world.id('小一班')}&serviceType=1`;
  const path = `/v1/contact/parents/service_status?${query}`;
  const { list } = await world.as('principal').get<{ list: StudentServiceStatus[] }>(path);
  return list.find(({ studentName }) => studentName === name)?.parentList.map(({ expirationTime }) => expirationTime);
}

/**
 * A click toggles, so a second call for the same name removes the child again. The exact match
 * keeps a name from matching a longer label.
 */
const tick = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true }).click();

/** Chooses an option in the picker of a row. */
async function choose(page: Page, choice: string, option: string) {
  // The label of a row starts with its title and goes on with the chosen value. Both texts become
  // part of a regular expression, so they must not hold special characters such as brackets.
  await press(page, new RegExp(`^${choice}`));
  await chooseOption(page, option);
  await expect(button(page, new RegExp(`^${choice}.*${option}`))).toBeVisible();
}

const isOver = (page: Page) => expect(page.getByText('视频服务支付')).toHaveCount(0);

test('the principal buys the video from the wallet for a class except two children, and a father sees when it ends', async ({
  page,
  world,
}) => {
  await world.time('2026-11-30 18:00');
  const { balance = 0 } = await balanceOf(world);
  // No child is listed before it is known for whom the school opens the video.
  const opening = { path: '/v1/contact/institution/config', status: 403, body: { message: '暂时无法查询' } };
  await world.faults(opening);
  await world.open({ as: 'principal', open: home });
  await sees(page, '暂时无法查询');
  await waitForNoToast(page);
  await expect(page.getByText('董安然')).toHaveCount(0);
  await world.faults();
  await press(page, '点击重试');
  await sees(page, '董安然');
  await tick(page, '全选');
  await tick(page, '董安然');
  await page.getByPlaceholder('请输入学生姓名').click();
  const keyboard = await pinyinKeyboard(page);
  await keyboard.spell('dingzihan');
  await sees(page, '董安然'); // the search waits for Chinese characters
  await keyboard.choose('丁梓涵');
  await expect(page.getByRole('checkbox', { name: '董安然', exact: true })).toHaveCount(0);
  // The list is filtered now. Removing one child here must leave the hidden ones chosen, which the
  // dialog below proves by naming the parents of 李沐辰.
  await tick(page, '丁梓涵');
  await press(page, '下一步');
  await choose(page, '套餐选择', '按月');
  await choose(page, '选择月数', '月度套餐');
  await page.getByRole('radio', { name: /余额支付/ }).click();
  await press(page, '确认开通');
  await expect(page.getByRole('alertdialog')).toContainText('学生李沐辰家长王雨晴，学生李沐辰家长李志远');
  await expect(page.getByRole('alertdialog')).not.toContainText(/董安然|丁梓涵/);
  // Fails one payment only. The second try has to pay the order that already exists, so exactly
  // one order is expected further down.
  await world.faults({ path: '*/balance/pay', status: 400, body: { message: '钱包已冻结' }, times: 1 });
  await press(page, '确定');
  await sees(page, '钱包已冻结');
  await waitForNoToast(page);
  await press(page, '确认开通');
  await press(page, '确定');
  await sees(page, '开通成功');
  await isOver(page);

  const [order, ...others] = await orders(world);
  expect(others).toEqual([]);
  const { list = [], ...terms } = order ?? {};
  expect(terms).toEqual({
    ...{ packageType: 1, packageDuration: 1, packageId: 31 },
    chargeType: 2,
    payMethod: 4,
    remark: '',
  });
  // The list has one entry for each parent, not each child, and the package costs 2000 per entry:
  // the two parents of 李沐辰 alone take 4000 from the wallet.
  expect(await balanceOf(world)).toMatchObject({ balance: balance - 2000 * list.length });
  expect(await endsFor(world, '董安然')).toEqual([0]);

  await world.open({ as: 'father', open: 'TavrelStack' });
  // A month bought on 30 November includes that day and ends on 29 December.
  await expect(page.getByText(/李志远.*到期日期：2026-12-29/)).toBeVisible();
});

test('the principal pays a waiting order from the wallet, a teacher can’t, and a colleague is asked before buying the same again', async ({
  page,
  world,
  context,
}) => {
  const colleague = await world.open({ as: 'director', open: home }, await context.newPage());
  // The colleague gets to the payment page while 李沐辰 has no video yet. That page stays open during
  // the purchase that follows, so it has to check again before it sends its own order.
  await tick(colleague, '李沐辰');
  await press(colleague, '下一步');
  await sees(colleague, '支付方式');

  await page.bringToFront();
  const order: ProxyOrder = {
    list: [{ parentId: await world.id('王雨晴'), studentId: await world.id('李沐辰') }],
    ...{ packageType: 1, packageDuration: 1, packageId: 31, chargeType: 2, payMethod: 4, remark: '' },
  };
  const { orderId } = await world.as('principal').post<ProxyOrder, OrderNumbers>('/v1/base/order/video/open', order);
  const open = `TavrelStack?initialRoute=VideoServiceOrderDetailScreen&isTeacher=1&orderId=${orderId}`;
  // The teacher comes first, because the order must still be unpaid in both rounds.
  for (const [as, outcome] of [
    ['teacher', '没有使用钱包支付的权限'],
    ['principal', '支付成功'],
  ] as const) {
    await world.open({ as, open });
    // Counted after the page has opened: 取消 must send no payment and 确定 exactly one, so the number
    // grows by one in each round.
    const paid = (await world.requests('/balance/pay')).length;
    await press(page, '立即付款');
    await sees(page, '确定从园所钱包支付20.00元吗?');
    await press(page, '取消');
    await press(page, '立即付款');
    await press(page, '确定');
    await sees(page, outcome);
    expect(await world.requests('/balance/pay')).toHaveLength(paid + 1);
  }
  await sees(page, '小一班李沐辰家长:王雨晴');
  await sees(page, '已支付');
  const again = await world.as('principal').post<ProxyOrder, OrderNumbers>('/v1/base/order/video/open', order);
  await world.open({ as: 'principal', open: open.replace(String(orderId), String(again.orderId)) });
  await press(page, '立即付款');
  await press(page, '确定');
  await sees(page, /^视频服务已开通：\s王雨晴至\S+\s仍要支付吗？$/);
  await press(page, '取消');
  await world.faults({ path: '*/school/full-departments', body: { children: [] } }); // the class has been renamed
  await press(page, '立即付款');
  await press(page, '确定');
  await sees(page, '暂时无法确认是否已购买 仍要支付吗？');
  await press(page, '取消');
  await world.faults();

  await colleague.bringToFront();
  await press(colleague, '确认开通');
  await press(colleague, '确定');
  await sees(colleague, /^视频服务已开通：\s王雨晴至\S+\s仍要支付吗？$/);
  await press(colleague, '取消');
  await press(colleague, '返回');
  await sees(colleague, /^生效中/);
  expect(await orders(world)).toEqual([]);
});

test('after a cancelled payment the same order can be paid; a bank transfer starts the video only after its review', async ({
  page,
  world,
}) => {
  await world.time('2026-11-30 18:00');
  await world.open({ as: 'principal', open: home });
  await tick(page, '李沐辰');
  await press(page, '下一步');
  await choose(page, '套餐选择', '按月');
  await choose(page, '选择月数', '季度套餐');
  const buy = async () => {
    await press(page, '确认开通');
    await press(page, '确定');
  };
  await buy();
  await finishPayment(page, '取消');
  await sees(page, '支付失败');
  await waitForNoToast(page);
  // The page loads its packages again after the failure. Without this wait, the next line could
  // look at the row before the reload and miss a lost choice.
  await expect.poll(async () => (await world.requests('/packages/staff')).length).toBeGreaterThan(1);
  await expect(button(page, /^选择月数.*季度套餐/)).toBeVisible();
  await buy();
  await finishPayment(page, '确认支付');
  await sees(page, '开通成功');
  await isOver(page);
  expect(await orders(world)).toHaveLength(1);

  await world.open({ as: 'principal', open: home });
  await expect(page.getByText('生效中（2027-02-28）')).toHaveCount(3);
  await tick(page, '董安然');
  await press(page, '下一步');
  await page.getByRole('radio', { name: '线下转账' }).click();
  await press(page, '确认开通');
  await sees(page, '请上传转账凭据!');
  await proveTransfer(page);
  await buy();
  await sees(page, '提交成功，审核通过后开通');
  await isOver(page);
  const transfer = (await orders(world)).at(-1);
  expect(transfer).toMatchObject({ payMethod: 3, payMode: 1 });
  // The field holds a JSON text with a list of addresses, here that of the one uploaded proof.
  expect(JSON.parse(transfer?.payProofUrl ?? '')).toEqual([expect.stringMatching(/^http/)]);
  expect(await endsFor(world, '董安然')).toEqual([0]);
  await world.open({ as: 'principal', open: home });
  await tick(page, '董安然');
  await press(page, '下一步');
  await buy();
  await sees(page, '上一笔转账尚未审核 仍要支付吗？');
  await press(page, '取消');
  await world.open({ as: 'principal', open: 'TavrelStack?initialRoute=OrderListScreen' });
  await page.getByText('宝贝在线视频服务费').first().click();
  await sees(page, '待审核');
  await expect(button(page, '取消订单')).toBeVisible();
  await expect(button(page, '立即付款')).toHaveCount(0);
  await world.time('2026-11-30 19:00');
  // 16:00 UTC is midnight in China, so one second less is 23:59:59 on 30 November: the package
  // that was preselected covers just this day. Months count from 0, so 10 is November.
  expect(await endsFor(world, '董安然')).toEqual([Date.UTC(2026, 10, 30, 16) / 1000 - 1]);
});

test('free video can’t last longer than the school’s own service, and a package with a price always has to be paid', async ({
  page,
  world,
}) => {
  await world.time('2026-11-30 18:00');
  const terms = { chargeType: 4, openEndDate: Date.UTC(2026, 11, 5) / 1000 };
  await world.as('principal').put('/v1/contact/institution/open/pay', terms);
  await world.open({ as: 'principal', open: home });
  await tick(page, '李沐辰');
  await press(page, '下一步');
  await expect(page.getByText('套餐选择')).toBeVisible();
  await expect(page.getByText('支付方式')).toHaveCount(0);
  // The first day counts: 7 days from 30 November end on 6 December, one day after the school's
  // own service, while 6 days end on 5 December and still fit.
  await choose(page, '选择天数', '7天');
  await press(page, '确认开通');
  await expect(page.getByRole('alertdialog')).toContainText('开通时长超出园所到期日期（2026-12-05）');
  // Goes on without those for whom the video would last too long. 李沐辰 is the only one chosen, so
  // nobody is left.
  await press(page, '继续');
  await sees(page, '请返回选择符合条件的人员');
  await waitForNoToast(page);
  await choose(page, '选择天数', '6天');
  await press(page, '确认开通');
  await expect(page.getByRole('alertdialog')).toContainText('订单金额：0.00元');
  await press(page, '确定');
  await sees(page, '开通成功');
  await isOver(page);
  expect(await orders(world)).toEqual([expect.objectContaining({ chargeType: 4, payMethod: 4, packageDuration: 6 })]);

  // For one more day, it would last too long for one of two children: only the other one gets it.
  await world.open({ as: 'principal', open: home });
  for (const name of ['李沐辰', '董安然']) await tick(page, name);
  await press(page, '下一步');
  // 李沐辰 already has video until 5 December, so one more day would end on the 6th, while the first
  // day of 董安然 is today.
  await press(page, '确认开通');
  await press(page, '继续');
  await press(page, '确定');
  await sees(page, '开通成功');
  const [, { list } = {}] = await orders(world);
  expect(list?.map(({ studentId }) => studentId)).toEqual([await world.id('董安然')]);

  // The school's video is still free here, so the chosen package decides: a month for 2000 brings
  // up the ways to pay, a number of days hides them.
  const packages = [
    { id: 1, packageId: 31, name: '体验套餐', price: 0, duration: 1 },
    { id: 2, packageId: 32, name: '月度套餐', price: 2000, duration: 1 },
  ];
  await world.faults({ path: '/v1/base/order/tavbaby/packages/staff', body: { list: packages } });
  await world.open({ as: 'principal', open: home });
  await tick(page, '李沐辰');
  await press(page, '下一步');
  await choose(page, '套餐选择', '按月');
  await choose(page, '选择月数', '月度套餐');
  await expect(page.getByText('支付方式')).toBeVisible();
  await choose(page, '套餐选择', '按天');
  await choose(page, '选择天数', '2天');
  await expect(page.getByText('支付方式')).toHaveCount(0);
  await choose(page, '套餐选择', '按月');
  await expect(page.getByText('支付方式')).toBeVisible();

  await world.faults({ path: '/v1/base/order/tavbaby/packages/staff', body: { list: [] } });
  await press(page, '返回');
  await press(page, '下一步');
  await choose(page, '套餐选择', '按月');
  await sees(page, '暂无套餐'); // until then the old packages are offered
  await press(page, '确认开通');
  await sees(page, '暂无可开通的套餐');
  await expect(cashier(page)).toHaveCount(0);
});
