import type { OrderNumbers } from '../src/store/usePaymentStore';
import { cashier, finishPayment } from './paying';
import { expect, test, type World } from './preview';
import {
  button,
  chooseOption,
  front,
  host,
  leaveApp,
  press,
  sees,
  tap,
  visitOtherPage,
  waitForNoToast,
} from './userActions';

const orders = (world: World) => world.requests('/babyline/create', 'POST');

/** The father orders the live video for the grandmother, and doesn't pay yet. */
const orderVideo = async (world: World) => {
  const video = { packageId: 21, payMethod: 1, openUser: [await world.id('赵秀兰')], chargeType: 2 };
  return world.as('father').post<object, OrderNumbers>('/v1/base/order/babyline/create', video);
};

test('a mother orders the video for two relatives and pays on the order’s page later; the school finds the order', async ({
  page,
  world,
  context,
}) => {
  await world.time('2026-11-30 18:00');
  await world.open({ as: 'parent', open: 'TavrelStack' });
  await page.getByRole('radio', { name: '宝贝在线年卡' }).first().click();
  await press(page, '立即支付开通');
  await sees(page, '请选择开通人员');
  await page.getByRole('checkbox', { name: /李志远/ }).click();
  await page.getByRole('checkbox', { name: /赵秀兰/ }).click();
  // If the platform charges for each relative, the mother is asked before she pays more than the page has shown.
  await world.faults({ path: '*/order/parents/*', status: 200, body: { payStatus: 0, payAmount: 53_600 }, times: 3 });
  await press(page, '立即支付开通');
  await sees(page, '订单金额为536.00元 仍要支付吗？');
  await press(page, '继续支付');
  const order = await finishPayment(page, '取消');
  await sees(page, '支付失败');
  const openUser = [await world.id('李志远'), await world.id('赵秀兰')];
  expect((await orders(world))[0]?.body).toEqual({ packageId: 22, payMethod: 1, openUser, chargeType: 2 });

  // The order is the same, with the rest of its half hour.
  await world.time('2026-11-30 18:20');
  await sees(page, /^支付剩余时间：(10|09):\d\d$/);
  await press(page, '立即付款');
  expect(await finishPayment(page, '支付后到账较慢')).toBe(order);
  // The host has said that it is paid: it can't be paid again, even before the platform knows.
  await sees(page, '已支付');
  await expect(button(page, '立即付款')).toHaveCount(0);
  await expect(page.getByText('支付时间：')).toBeVisible();
  await sees(page, '生效时间：2026-11-30 至 2027-11-30');
  expect(await orders(world)).toHaveLength(1);
  expect(await world.requests('/point/tasks', 'POST')).toHaveLength(1);
  expect(await world.hostCalls('publishEvent')).toHaveLength(1);

  // The platform knows of the payment now: from here on the page shows the platform's status, even "cancelled".
  const [{ path } = { path: '' }] = (await world.requests('', 'GET')).filter(({ path }) =>
    /order\/parents\/\d+$/.test(path),
  );
  await world.faults({ path, body: { ...(await world.as('parent').get<object>(path)), payStatus: 3 } });
  await visitOtherPage(page);
  await sees(page, '已取消');
  await world.faults();

  const school = await world.open(
    { as: 'principal', open: 'TavrelStack?initialRoute=OrderListScreen' },
    await context.newPage(),
  );
  await school.getByPlaceholder('请输入订单编号').fill(order);
  await expect(school.getByText('宝贝在线视频服务费')).toHaveCount(1);
  await press(school, '按订单');
  await chooseOption(school, '按学生');
  await school.getByPlaceholder('请输入学生姓名').fill('李沐');
  await tap(school, order);
  await sees(school, '李沐辰-小一班');
  await sees(school, '合计：￥268.00');
  await sees(school, '手续费(0.6%)');
});

test('a father is asked on every page before he pays for the video that the mother has already bought for him', async ({
  page,
  world,
  context,
}) => {
  await world.time('2026-11-30 18:00');
  await world.open({ as: 'father', open: 'TavrelStack' });
  await page.getByRole('checkbox', { name: /李志远/ }).click();
  await press(page, '立即支付开通');
  const order = await finishPayment(page, '取消');
  await sees(page, /^支付剩余时间/);
  const mother = await world.open({ as: 'parent', open: 'TavrelStack' }, await context.newPage());
  await mother.getByRole('checkbox', { name: /李志远/ }).click();
  await press(mother, '立即支付开通');
  await finishPayment(mother, '确认支付');
  await sees(mother, '已支付');

  const question = '视频服务已开通： 李志远至2026-12-30 仍要支付吗？';
  await page.bringToFront();
  await press(page, '立即付款');
  await sees(page, question);
  await press(page, '取消');
  await expect(cashier(page)).toHaveCount(0);

  // The page shows it by now, but he may not have noticed: he is asked here, too.
  await press(page, '返回');
  await expect(page.getByRole('checkbox', { name: /李志远.*到期日期/ })).toBeChecked();
  await press(page, '立即支付开通');
  await sees(page, question);
  await press(page, '继续支付');
  expect(await finishPayment(page, '支付后到账较慢')).toBe(order);

  // He is also asked before he buys it again while the platform doesn't know of the payment.
  await sees(page, '已支付');
  await press(page, '返回');
  await expect(page.getByTestId('arriving')).toHaveCount(0); // a press at once would be the second of a double tap
  await press(page, '立即支付开通');
  await sees(page, '视频服务已开通： 李志远至2027-01-30 仍要支付吗？');
  expect(await orders(world)).toHaveLength(2);
});

test('a joint order has the same number on every page where it can be paid, and is cancelled with a reason', async ({
  page,
  world,
}) => {
  await world.open({ as: 'father', open: 'TavrelStack?hidden=1' });
  await page.getByRole('radio', { name: /栖果会员季卡/ }).click();
  await expect(page.getByRole('radio', { name: '支付宝支付' })).toBeChecked();
  await press(page, '立即支付开通');
  await press(page, '继续开通');
  const order = await finishPayment(page, '取消');
  const row = front(page).getByText(`LH${order}`, { exact: true }); // the number that all pages show for the order
  await expect(front(page).getByText(/^支付剩余时间/)).toBeVisible();
  await press(page, '立即付款');
  expect(await finishPayment(page, '取消')).toBe(order);
  await host(page, 'open', 'rn://TavrelStack?initialRoute=ParentOrderListScreen');
  await expect(row).toBeVisible();
  await press(page, '立即付款');
  expect(await finishPayment(page, '取消')).toBe(order);

  await press(page, '取消订单');
  await page.getByRole('radio', { name: '其他' }).click();
  await expect(button(page, '提交')).toBeDisabled();
  await page.getByPlaceholder('请填写其他取消订单的原因').fill('换一个套餐');
  await world.faults({ path: '*/order/cancel/*', status: 400, body: { message: '该订单正在支付' }, times: 1 });
  await press(page, '提交');
  await sees(page, '该订单正在支付');
  await expect(button(page, '提交')).toHaveCount(0);
  await waitForNoToast(page);
  await press(page, '取消订单');
  await expect(page.getByPlaceholder('请填写其他取消订单的原因')).toHaveValue('换一个套餐');
  await world.faults({ path: '*/order/cancel/*', status: 500, times: 1 });
  await press(page, '提交');
  await sees(page, '系统错误，请稍后再试');
  await waitForNoToast(page);
  await press(page, '提交');
  await sees(page, '取消成功');
  await expect(row).toHaveCount(0);
  await front(page).getByRole('tab', { name: '已取消' }).click();
  await expect(row).toBeVisible();
  const cancelled = (await world.requests(undefined, 'PUT')).map(({ body }) => body);
  expect(cancelled).toEqual(Array(3).fill({ order_id: expect.any(Number) }));
  const events = (await world.hostCalls('sendSensorsAnalytics')).map(({ args }) => String(args[0])).join();
  expect(events.split('cancel_VIPorder_reason_submit')).toHaveLength(2);
  expect(events).toContain('"cancelReason":"换一个套餐"');
  expect(events).toContain('"openvip_pagename":"岚汐宝贝"');
});

test('a joint order that may have been paid keeps its number, even if the father has tried to buy something else since', async ({
  page,
  world,
}) => {
  await world.open({ as: 'father', open: 'TavrelStack?hidden=1' });
  await page.getByRole('radio', { name: /栖果会员季卡/ }).click();
  await host(page, 'hang', 'pay');
  await press(page, '立即支付开通');
  await press(page, '继续开通');
  await expect.poll(() => world.hostCalls('pay')).toHaveLength(1);
  await host(page, 'emit', 'activity_on_resume');
  await sees(page, '订单尚未支付');
  await host(page, 'restore');

  await page.getByRole('radio', { name: /宝贝在线月卡/ }).click();
  await page.getByRole('checkbox', { name: /李志远/ }).click();
  await press(page, '立即支付开通');
  await press(page, '继续支付');
  await finishPayment(page, '取消');
  await host(page, 'open', 'rn://TavrelStack?initialRoute=ParentOrderListScreen');
  await button(front(page), '立即付款').last().click();
  const order = await finishPayment(page, '取消');
  expect((await world.hostCalls('pay'))[0]?.args[1]).toBe(order);
});

test('two orders at the same price are paid separately, and an order that expires during its payment still ends as paid', async ({
  page,
  world,
}) => {
  await world.time('2026-11-30 18:00');
  const mother = world.as('siblings');
  const create = (body: object) => mother.post<object, OrderNumbers>('/v1/base/order/babyline/create', body);
  const video = { packageId: 21, payMethod: 1, openUser: [await world.id('林晓燕')], chargeType: 2 };
  const [first, second] = [await create(video), await create(video)];
  await world.open({ as: 'siblings', open: 'TavrelStack?initialRoute=ParentOrderListScreen' });
  // An order can be paid even if the platform can't tell anything about it.
  await world.faults({ path: '*/order/parents/*', status: 500 });
  await button(page, '立即付款').first().click();
  await sees(page, '暂时无法确认是否已购买 仍要支付吗？');
  await press(page, '继续支付');
  await sees(page, '暂时无法确认订单金额 仍要支付吗？');
  await press(page, '继续支付');
  expect(await finishPayment(page, '取消')).toBe(second.orderNo);
  await world.faults();
  // Her orders are the same, whichever child is selected in the host. But the platform only says what that one has.
  await host(page, 'switchChild');
  await host(page, 'emit', 'activity_on_resume');
  await tap(page, first.orderNo);
  await sees(page, /^支付剩余时间/);
  await press(page, '立即付款');
  await sees(page, '暂时无法确认是否已购买 仍要支付吗？');
  await press(page, '继续支付');
  expect(await finishPayment(page, '取消')).toBe(first.orderNo);
  await press(page, '取消订单');
  await press(page, '确定');
  await sees(page, '取消成功');
  await sees(page, '已取消');

  // All parameters of a link are texts. On an order's page, a link can't name another order to be paid.
  const link = `VideoServiceOrderDetailScreen&orderId=${second.orderId}&isTeacher=0&status=1&unionOrderNo=${first.orderNo}`;
  await world.open({ as: 'siblings', open: `TavrelStack?initialRoute=${link}` });
  await press(page, '立即付款');
  await expect(cashier(page)).toBeVisible();
  const path = `/v1/base/order/parents/${second.orderId}`;
  await world.faults({ path, body: await mother.get<object>(path) }); // the platform cancels it later
  await world.time('2026-11-30 18:29:55');
  await sees(page, /^支付剩余时间：00:0\d$/);
  await sees(page, '已取消');
  await expect(button(page, '立即付款')).toHaveCount(0);
  await world.faults();
  expect(await finishPayment(page, '确认支付')).toBe(second.orderNo);
  await sees(page, '支付成功');
  await sees(page, '已支付');
});

test('an order that the host has called paid is shown as paid, even if it has expired on the platform', async ({
  page,
  world,
}) => {
  await world.time('2026-11-30 18:00');
  const { orderId } = await orderVideo(world);
  const open = `TavrelStack?initialRoute=VideoServiceOrderDetailScreen&orderId=${orderId}`;
  await world.open({ as: 'father', open });
  await host(page, 'answer', 'pay', true); // the platform doesn't know it yet
  await press(page, '立即付款');
  await sees(page, '已支付');
  await world.time('2026-11-30 18:31');
  await world.open({ as: 'father', open });
  await sees(page, '已支付');
  await expect(page.getByText('已取消')).toHaveCount(0);
});

test('a mother is asked before she pays an order for her other child, of whom the platform says nothing now', async ({
  page,
  world,
}) => {
  await world.as('principal').put('/v1/contact/institution/open/pay', { chargeType: 3 });
  const openUser = [await world.id('陈一诺')];
  const video = { packageId: 21, payMethod: 1, openUser, chargeType: 3 };
  await world.as('siblings').post<object, OrderNumbers>('/v1/base/order/babyline/create', video);
  await world.open({ as: 'siblings' });
  await host(page, 'switchChild');
  await host(page, 'open', 'rn://TavrelStack?initialRoute=ParentOrderListScreen');
  await press(page, '立即付款');
  await sees(page, '暂时无法确认是否已购买 仍要支付吗？');
  await press(page, '继续支付');
  await finishPayment(page, '确认支付');
  await sees(page, '支付成功');
});

test('a page where the father has cancelled doesn’t react when he pays the order on its own page', async ({
  page,
  world,
}) => {
  await world.open({ as: 'father', open: 'TavrelStack' });
  await page.getByRole('checkbox', { name: /李志远/ }).click();
  await press(page, '立即支付开通');
  await finishPayment(page, '取消');
  await press(page, '立即付款');
  await finishPayment(page, '确认支付');
  await sees(page, '支付成功');
  await press(page, '返回');
  await expect(button(page, '立即支付开通')).toBeVisible();
  await page.waitForTimeout(1000); // it would open the order again
  await expect(button(page, '立即支付开通')).toBeVisible();
});

test('a father whose app was closed while he paid learns that the order is paid, without pressing anything', async ({
  page,
  world,
}) => {
  const { orderId, orderNo } = await orderVideo(world);
  const open = `TavrelStack?initialRoute=VideoServiceOrderDetailScreen&orderId=${orderId}`;
  await world.open({ as: 'father', open });
  await press(page, '立即付款');
  await expect(cashier(page)).toBeVisible();
  await world.open({ as: 'father', open });
  await sees(page, /^支付剩余时间/);
  await world.pay(orderNo);
  await sees(page, '上一笔订单已支付，请勿重复支付');
  await sees(page, '已支付');
  await expect(button(page, '立即付款')).toHaveCount(0);
});

test('an order’s page shows a late payment to a father who has come back from the payment app without an answer from the host', async ({
  page,
  world,
}) => {
  const { orderId, orderNo } = await orderVideo(world);
  await world.open({ as: 'father', open: `TavrelStack?initialRoute=VideoServiceOrderDetailScreen&orderId=${orderId}` });
  await press(page, '立即付款');
  await expect(cashier(page)).toBeVisible();
  await leaveApp(page, () => page.waitForTimeout(3100)); // shorter absences don't count
  await page.waitForTimeout(6000); // until the page no longer expects the money at any moment
  await world.pay(orderNo);
  await sees(page, '已支付');
  await expect(button(page, '立即付款')).toHaveCount(0);
  await finishPayment(page, '取消'); // too late: the money has been taken
  await sees(page, '支付成功');
});

test('an order’s page shows a late payment once, even if another order was tried since and the connection is slow', async ({
  page,
  world,
}) => {
  const first = await orderVideo(world);
  await orderVideo(world);
  await world.open({ as: 'father', open: 'TavrelStack?initialRoute=ParentOrderListScreen' });
  await host(page, 'fail', 'pay');
  await button(page, '立即付款').last().click();
  await sees(page, '支付失败');
  await host(page, 'restore');
  await button(page, '立即付款').first().click();
  await press(page, '继续支付');
  await finishPayment(page, '取消');
  await tap(page, first.orderNo);
  await sees(page, /^支付剩余时间/);
  await world.faults({ path: '*/order/parents', delay: 5000 }); // the list below
  await world.pay(first.orderNo);
  await sees(page, '已支付');
  await expect(button(page, '立即付款')).toHaveCount(0);
  const lists = await world.requests('/order/parents');
  await page.waitForTimeout(6000);
  expect(await world.requests('/order/parents')).toHaveLength(lists.length);
  // The page where it was tried reacts, too.
  await press(page, '返回');
  await sees(page, '支付成功');
  expect((await world.hostCalls('publishEvent')).map(({ args }) => args[0])).toEqual(['tavrelBabyOpen']);
});

test('a late confirmation of a video payment still tells the host about the video, even if another order was tapped since', async ({
  page,
  world,
}) => {
  await world.as('father').post('/v1/base/order/vip/create', { packageId: 3, payMethod: 1 });
  await orderVideo(world);
  await world.open({ as: 'father', open: 'TavrelStack?initialRoute=ParentOrderListScreen' });
  await button(page, '立即付款').first().click();
  await finishPayment(page, '支付后无应答');
  await button(page, '立即付款').last().click();
  await sees(page, '支付成功');
  expect(await world.hostCalls('publishEvent')).toHaveLength(1); // tells the host's own pages to show the live video
});

test('tapping the pay button again right away doesn’t open a second cashier', async ({ page, world }) => {
  await page.clock.install();
  await world.as('father').post('/v1/base/order/vip/create', { packageId: 3, payMethod: 1 });
  await world.open({ as: 'father', open: 'TavrelStack?initialRoute=ParentOrderListScreen' });
  await host(page, 'hang', 'pay');
  const pay = button(page, '立即付款');
  await expect(pay).toBeVisible();
  await page.clock.pauseAt(Date.now() + 60_000);
  const countPayCalls = async () => (await world.hostCalls('pay')).length;
  await pay.click();
  await expect.poll(countPayCalls).toBe(1);
  await world.time('2026-11-30 18:05'); // the clock may be corrected meanwhile
  await page.clock.runFor(600);
  await pay.click();
  await page.waitForTimeout(500);
  expect(await countPayCalls()).toBe(1);
  await page.clock.runFor(600);
  await pay.click();
  await expect.poll(countPayCalls).toBe(2);
});
