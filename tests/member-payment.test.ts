import type { Page } from '@playwright/test';
import type { VipCoupon } from '../src/screens/member/requests/packages';
import type { OrderNumbers } from '../src/store/usePaymentStore';
import { agree, hasClosed, leaveCoupons, payButton, startPaying } from './memberPurchase';
import { cashier, finishPayment } from './paying';
import { expect, test, type World } from './preview';
import { button, front, holdRequests, host, leaveApp, press, pressBackKey, sees, waitForNoToast } from './userActions';

const renewal = { as: 'father', open: 'MemberStack?initialRoute=RenewScreen' };
const DOUBT = '支付结果确认中，请勿重复支付';
const UNPAID = '订单尚未支付';
const UNREPORTED = '上一笔订单的支付结果尚未确认 仍要支付吗？';
const UNKNOWN = '暂时无法确认是否已购买 仍要支付吗？';

const orders = async (world: World) => (await world.requests('/order/vip/create')).length;
const isMember = async (world: World) => {
  const { serviceEndDate } = await world.as('father').get<{ serviceEndDate: string }>('/app/v1/vip/info');
  return serviceEndDate !== '';
};

test('paying again for the same purchase uses the same order, even after a restart of the app', async ({
  page,
  world,
}) => {
  await world.time('2026-11-30 18:00');
  await world.open(renewal);
  await agree(page);
  await startPaying(page);
  const order = await finishPayment(page, '取消');
  await startPaying(page);
  await world.faults({ path: '/v1/base/order/parents/*', delay: 400 });
  expect(await finishPayment(page, '取消')).toBe(order);

  await world.open(renewal); // at once: what the host has said is stored by then
  await world.faults();
  await agree(page);
  await startPaying(page);
  expect(await finishPayment(page, '取消')).toBe(order);

  // An order can be paid for half an hour.
  await world.time('2026-11-30 18:31');
  await startPaying(page);
  const next = await finishPayment(page, '取消');
  expect(next).not.toBe(order);

  // Another payment method or package means a new order. If the host reports a failure, that is certain at once.
  await page.getByRole('radio', { name: '微信' }).click();
  await startPaying(page);
  expect(await finishPayment(page, '取消')).not.toBe(next);
  await expect(page.getByRole('radio', { name: '微信' })).toBeChecked();
  await page.getByRole('radio', { name: '支付宝' }).click();
  await startPaying(page);
  expect(await finishPayment(page, '取消')).toBe(next);
  await page.getByRole('radio', { name: '连续包月' }).click();
  await expect(page.getByRole('radio', { name: '微信' })).toHaveCount(0);
  await startPaying(page);
  await finishPayment(page, '确认支付');
  await sees(page, '支付成功');
  await hasClosed(page);
  expect(await isMember(world)).toBe(true);
  expect(await orders(world)).toBe(4);
  expect((await world.requests('/point/tasks', 'POST')).map(({ body }) => body)).toEqual([
    expect.objectContaining({ taskId: 'open_vip' }),
  ]);
  expect(await world.hostCalls('publishEvent')).toEqual([]); // this event is only for the live video

  // This page doesn't show when the father's membership ends. It asks before a renewal, unless the end is near.
  await world.open(renewal);
  await agree(page);
  await startPaying(page);
  await sees(page, '栖果会员已开通至2026-12-30 仍要支付吗？');
  await press(page, '取消');
  await world.time('2026-12-16 09:00'); // two weeks before the end
  await startPaying(page);
  await finishPayment(page, '取消');

  // If the platform can't say whether the father is a member, he can still buy.
  await world.faults({ path: '/v1/base/order/parent', status: 404 });
  await startPaying(page);
  await sees(page, UNKNOWN);
  await expect(page.getByRole('alert')).toHaveCount(0);
  await press(page, '继续支付');
  await finishPayment(page, '取消');
});

for (const end of ['支付后出错', '支付后无应答'] as const) {
  test(`${end}: the user can buy nothing else until the platform has confirmed the payment`, async ({
    page,
    world,
  }) => {
    await world.open(renewal);
    await agree(page);
    await startPaying(page);
    await finishPayment(page, end);
    await page.getByRole('radio', { name: '连续包月' }).click();
    await startPaying(page);
    await sees(page, DOUBT);
    await expect(cashier(page)).toHaveCount(0);
    // The payment arrives, and the page closes as after any other.
    await hasClosed(page);
    expect(await isMember(world)).toBe(true);
    expect(await orders(world)).toBe(1);
  });
}

test('a payment that the host reports as successful counts before the platform confirms it, and paying again needs a confirmation', async ({
  page,
  world,
}) => {
  await world.time('2026-11-30 18:00');
  await world.open(renewal);
  await agree(page);
  await host(page, 'answer', 'pay', true);
  await startPaying(page);
  await hasClosed(page);
  expect(await isMember(world)).toBe(false);
  await host(page, 'open', 'rn://MemberStack?initialRoute=MemberCenter');
  await expect(button(page, /^\d+ 小红花$/)).toBeVisible();
  await expect(page.getByText('已过期')).toHaveCount(0);

  // The father has paid, but for the platform he is a free member with an expired order: he isn't offered the same again.
  await world.time('2026-11-30 18:31');
  await world.as('father').post('/app/v1/vip/gift-cards/collect', { cardId: 1 });
  await world.open({ as: 'father', open: 'MemberStack' });
  await leaveCoupons(page);
  await agree(page);
  await host(page, 'answer', 'pay', true);
  await startPaying(page);
  await sees(page, '上一笔订单已支付，尚未到账 仍要支付吗？');
  await press(page, '继续支付');
  const end = page.getByText(/^栖果会员·.*到期$/);
  await expect(end).toHaveCount(1);
  await host(page, 'open', 'rn://MemberStack?initialRoute=MemberCenter');
  await expect(end).toHaveCount(2);
  await press(page, '立即续费'); // the button on the card, which an offer would cover
  await expect(page.getByText(/会员续费，享/)).toHaveCount(0);

  // For a week, the father is told about a payment that has never arrived.
  await world.time('2026-12-08 18:00');
  await world.open(renewal);
  await agree(page);
  await host(page, 'answer', 'pay', true);
  await startPaying(page);
  await hasClosed(page);
});

test('a user who has paid and opens the purchase page again is asked before paying for the same twice', async ({
  page,
  world,
}) => {
  await world.open(renewal);
  await agree(page);
  await startPaying(page);
  await finishPayment(page, '支付后无应答');
  await world.open(renewal);
  await expect.poll(() => isMember(world)).toBe(true);
  await agree(page);
  for (const _ of ['first press', 'second press']) {
    await startPaying(page);
    await sees(page, '上一笔订单已支付 仍要支付吗？');
    await press(page, '取消');
  }
  await expect(cashier(page)).toHaveCount(0);
  expect(await orders(world)).toBe(1);
});

test('a user can try again if the request for an order fails or the host never answers', async ({ page, world }) => {
  await world.open(renewal);
  await agree(page);
  await world.faults({ path: '*/order/vip/create', lose: true, times: 1 });
  await startPaying(page);
  await sees(page, '支付失败');
  await expect(cashier(page)).toHaveCount(0);

  // An order that the platform can't check can be paid, and the next payment is for the same order.
  await waitForNoToast(page);
  await world.faults({ path: '*/order/parents/*', status: 500 });
  await host(page, 'hang', 'pay');
  await startPaying(page);
  await sees(page, '暂时无法确认订单金额 仍要支付吗？');
  await press(page, '继续支付');
  await expect.poll(async () => (await world.hostCalls('pay')).length).toBe(1);
  await world.faults();
  await host(page, 'restore');
  await page.waitForTimeout(1000); // or the next press would count as a double tap
  await startPaying(page);
  const [hung] = await world.hostCalls('pay');
  expect(await finishPayment(page, '确认支付')).toBe(hung?.args[1]);
  await hasClosed(page);
  expect(await orders(world)).toBe(2);
});

test('a second purchase has to wait until the state of the first order is known, even after a restart of the app', async ({
  page,
  world,
}) => {
  await world.open({ ...renewal, ahead: 10 });
  await agree(page);
  const createOrder = await holdRequests(page, '**/order/vip/create');
  await startPaying(page);
  await host(page, 'open', 'rn://MemberStack?initialRoute=RenewScreen');
  await agree(front(page));
  await startPaying(front(page));
  await sees(page, DOUBT);
  createOrder();
  await finishPayment(page, '取消');
  expect(await orders(world)).toBe(1);

  // The app is closed at the cashier: another purchase has to wait, even if the phone's clock is wrong.
  await world.open({ ...renewal, ahead: 10 });
  await agree(page);
  await host(page, 'hang', 'pay');
  await startPaying(page);
  await expect.poll(async () => (await world.hostCalls('pay')).length).toBe(1);
  await world.open({ ...renewal, ahead: 10 });
  await world.faults({ path: '*/order/parents/*', status: 404, times: 3 });
  await agree(page);
  await page.getByRole('radio', { name: '连续包月' }).click();
  await startPaying(page);
  await sees(page, DOUBT);
  await sees(page, UNPAID);
  await startPaying(page);
  await sees(page, UNREPORTED);
  await press(page, '继续支付');
  await finishPayment(page, '确认支付');
  await hasClosed(page);
  expect(await orders(world)).toBe(2);
});

test('a mother who may have paid for the membership is asked before she buys it for her other child, or pays another order', async ({
  page,
  world,
}) => {
  await world.open({ ...renewal, as: 'siblings' });
  await agree(page);
  await host(page, 'hang', 'pay');
  await startPaying(page);
  await expect.poll(async () => (await world.hostCalls('pay')).length).toBe(1);
  await host(page, 'switchChild');
  await host(page, 'open', `rn://${renewal.open}`);
  await agree(front(page));
  await startPaying(front(page));
  await sees(page, UNPAID);
  await startPaying(front(page));
  await sees(page, UNREPORTED);
  await press(page, '取消');

  await world.as('siblings').post('/v1/base/order/vip/create', { packageId: 3, payMethod: 1 });
  await world.open({ as: 'siblings', open: 'TavrelStack?initialRoute=ParentOrderListScreen' });
  await button(page, '立即付款').first().click();
  await sees(page, UNREPORTED);
  await press(page, '取消');
  await expect(cashier(page)).toHaveCount(0);
});

test('a phone whose storage never says which payments it has stored doesn’t block buying, but asks first', async ({
  page,
  world,
}) => {
  await page.addInitScript(() => {
    const { getItem } = Storage.prototype;
    const never = new Promise(() => {}) as unknown as string;
    Storage.prototype.getItem = function (key) {
      return key.endsWith('app-paymentStore') ? never : getItem.call(this, key);
    };
  });
  await world.open(renewal);
  await agree(page);
  await startPaying(page);
  await sees(page, UNKNOWN);
  await press(page, '继续支付');
  await finishPayment(page, '确认支付');
  await hasClosed(page);
});

test('an unpaid order from yesterday does not block a new purchase, even if the platform does not know its state', async ({
  page,
  world,
}) => {
  await world.time('2026-11-30 18:00');
  await world.open(renewal);
  await agree(page);
  await startPaying(page);
  await expect(cashier(page)).toBeVisible();
  await world.time('2026-12-01 18:00');
  const { list } = await world.as('father').get<{ list: OrderNumbers[] }>('/v1/base/order/parents?status=3');
  await world.faults({ path: `*/order/parents/${list[0]?.orderId}`, body: {} });
  await world.open(renewal);
  await agree(page);
  await startPaying(page);
  await sees(page, UNKNOWN);
  await press(page, '取消');
  await page.getByRole('radio', { name: '连续包月' }).click();
  await startPaying(page);
  await sees(page, UNKNOWN);
  await press(page, '继续支付');
  await finishPayment(page, '确认支付');
  await hasClosed(page);
});

/** Starts a payment. The host reports the result when the returned function is called. */
async function startWaiting(page: Page, world: World, open = renewal.open) {
  await world.open({ ...renewal, open });
  if (open !== renewal.open) await leaveCoupons(page);
  await agree(page);
  await page.evaluate(() => {
    window.host.answer('pay', new Promise((answer) => Object.assign(window, { answer })));
  });
  await startPaying(page);
  await expect.poll(async () => (await world.hostCalls('pay')).length).toBe(1);
  return (isPaid: boolean) =>
    page.evaluate((result) => (window as unknown as { answer(isPaid: boolean): void }).answer(result), isPaid);
}

test('a user who returns from paying without an answer from the host sees the state of the order, not an error', async ({
  page,
  world,
}) => {
  await world.time('2026-12-31 18:00');
  const answer = await startWaiting(page, world);
  await host(page, 'emit', 'activity_on_resume');
  await sees(page, DOUBT);
  await sees(page, UNPAID); // not "failed": the cashier may still be open
  await waitForNoToast(page);

  // The payment may still arrive: paying in another way needs a confirmation.
  await page.getByRole('radio', { name: '微信' }).click();
  await startPaying(page);
  await sees(page, UNREPORTED);
  await press(page, '取消');
  await page.getByRole('radio', { name: '支付宝' }).click();

  // If the host reports a failure later, the user is told.
  await startPaying(page);
  await expect.poll(async () => (await world.hostCalls('pay')).length).toBe(2);
  await host(page, 'emit', 'activity_on_resume');
  await sees(page, DOUBT);
  await answer(false);
  await sees(page, '支付失败');

  // A user who comes back from the payment app is told nothing until the money has arrived.
  await host(page, 'hang', 'pay');
  await startPaying(page);
  await expect.poll(async () => (await world.hostCalls('pay')).length).toBe(3);
  const [paid] = await world.hostCalls('pay');
  await leaveApp(page, () => world.time('2027-01-01 18:00'));
  await world.pay(paid?.args[1], 2000);
  await hasClosed(page);
  expect(await orders(world)).toBe(1);
});

for (const [what, prepare, next] of [
  ['presses again', (page: Page) => payButton(page).click(), (page: Page) => press(page, '确认开通')],
  [
    'hears that the host has failed',
    (page: Page) => expect(payButton(page)).toBeEnabled(),
    (page: Page) => page.evaluate(() => Object(window).answer(Promise.reject())),
  ],
] as const) {
  test(`a user who pays in another app after more than half an hour, and then ${what}, does not buy twice`, async ({
    page,
    world,
  }) => {
    await world.time('2026-11-30 18:00');
    await startWaiting(page, world);
    const [paid] = await world.hostCalls('pay');
    await prepare(page);
    await page.waitForTimeout(500); // or the next press would count as a double tap
    await leaveApp(page, () => world.time('2026-11-30 19:00'));
    await next(page);
    await sees(page, DOUBT);
    await world.pay(paid?.args[1]);
    await hasClosed(page);
    expect(await orders(world)).toBe(1);
  });
}

for (const [what, end] of [
  ['also reports success', '确认支付'],
  ['refuses to take the money twice', '取消'],
] as const) {
  test(`two pages that wait for the payment of the same order both close once it is paid, if the second cashier ${what}`, async ({
    page,
    world,
  }) => {
    const answer = await startWaiting(page, world);
    await host(page, 'restore');
    await host(page, 'open', `rn://${renewal.open}`);
    await agree(front(page));
    await startPaying(front(page));
    await expect(cashier(page)).toBeVisible();
    await answer(true);
    await finishPayment(page, end);
    await hasClosed(page);
    expect(await orders(world)).toBe(1);
  });
}

test('a failed payment on one page does not make another page report the same order as failed', async ({
  page,
  world,
}) => {
  const answer = await startWaiting(page, world);
  await host(page, 'restore');
  await host(page, 'open', `rn://${renewal.open}`);
  await agree(front(page));
  await startPaying(front(page));
  await expect(cashier(page)).toBeVisible();
  await answer(false);
  await world.faults({ path: '*/order/parents/*', status: 200, body: { payStatus: 0 } });
  await finishPayment(page, '支付后出错');
  await sees(page, DOUBT);
  await world.faults();
  await expect(cashier(page)).toHaveCount(0);
  await expect(page.locator('.root')).toHaveCount(1);
  expect(await orders(world)).toBe(1);
});

test('a father who reads on another page that his payment has arrived doesn’t find the membership still on sale', async ({
  page,
  world,
}) => {
  await world.open(renewal);
  await agree(page);
  await host(page, 'fail', 'pay');
  await startPaying(page);
  await sees(page, '支付失败');
  await host(page, 'open', 'rn://TavrelStack?initialRoute=ParentOrderListScreen');
  await expect(button(page, '立即付款')).toBeVisible();
  const [pay] = await world.hostCalls('pay');
  await world.pay(pay?.args[1]);
  await sees(page, '上一笔订单已支付，请勿重复支付');
  await expect(button(page, '立即付款')).toHaveCount(0);
  await pressBackKey(page);
  await sees(page, '支付成功');
  await hasClosed(page);
});

test('a question about an earlier payment closes when that turns out to be paid', async ({ page, world }) => {
  await world.as('father').post('/v1/base/order/vip/create', { packageId: 3, payMethod: 1 });
  await world.open(renewal);
  await agree(page);
  await host(page, 'fail', 'pay');
  await startPaying(page);
  await sees(page, '支付失败');
  await host(page, 'open', 'rn://TavrelStack?initialRoute=ParentOrderListScreen');
  await button(page, '立即付款').last().click();
  await sees(page, UNREPORTED);
  const [pay] = await world.hostCalls('pay');
  await world.pay(pay?.args[1]);
  await sees(page, '上一笔订单已支付，请勿重复支付');
  await expect(button(page, '继续支付')).toHaveCount(0);
});

test('a father whose payment the host has wrongly called unpaid isn’t asked to stay, but sees the member centre and his flowers', async ({
  page,
  world,
}) => {
  const { score } = await world.as('father').get<{ score: number }>('/app/v1/vip/info');
  const answer = await startWaiting(page, world, 'MemberStack');
  const [pay] = await world.hostCalls('pay');
  await world.pay(pay?.args[1]);
  await world.faults({ path: '/app/v1/vip/info', delay: 1000 });
  await answer(false);
  await expect(button(page, `${score + 50} 小红花`)).toBeVisible();
  // The member centre says enough, however late it loads.
  expect(await page.evaluate(() => JSON.stringify(Object(window).toasts))).not.toContain('支付成功');
  await expect(page.getByRole('alertdialog', { name: '请留步' })).toHaveCount(0);
});

test('a father who cancels his second attempt reads that the first one has paid', async ({ page, world }) => {
  const answer = await startWaiting(page, world, 'MemberStack');
  await host(page, 'restore');
  await page.waitForTimeout(1000); // or the next press would count as a double tap
  await startPaying(page);
  await expect(cashier(page)).toBeVisible();
  const [pay] = await world.hostCalls('pay');
  await world.pay(pay?.args[1]);
  await answer(true);
  await expect(button(page, /^\d+ 小红花$/)).toBeVisible(); // behind the cashier
  await finishPayment(page, '取消');
  await sees(page, '支付成功');
});

test('nobody pays more than the button says', async ({ page, world }) => {
  await world.time('2026-11-30 18:00');
  const { list } = await world.as('father').post<object, { list: VipCoupon[] }>('/v1/base/coupons/vip/issue');
  const better = list.map((coupon) => ({ ...coupon, discountAmount: coupon.discountAmount + 500 }));
  await world.faults({ path: '*/coupons/vip/issue', status: 200, body: { list: better }, times: 1 });
  await world.open(renewal);
  await agree(page);
  await expect(payButton(page)).toHaveText('¥94.00立即开通（已省¥105.00）');
  await startPaying(page);
  await sees(page, '订单金额为99.00元 仍要支付吗？');
  await expect(cashier(page)).toHaveCount(0);
  await press(page, '取消');
  await expect(payButton(page)).toHaveText('¥99.00立即开通（已省¥100.00）');

  // An expired coupon gives no discount, but a user who has pressed before pays no more than the button said.
  await waitForNoToast(page);
  await payButton(page).click();
  await world.time('2026-12-01 00:01');
  await expect(page.getByText('¥199.00立即开通')).toBeVisible();
  await world.faults({ path: '*/order/parents/*', status: 200, body: { payStatus: 0, payAmount: 19900 } });
  await press(page, '确认开通');
  await sees(page, '订单金额为199.00元 仍要支付吗？');
  await expect(cashier(page)).toHaveCount(0);
});
