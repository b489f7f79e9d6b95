import type { Page } from '@playwright/test';
import { photo, pick } from './files';
import { cashier, finishPayment, proveTransfer } from './paying';
import { expect, test, type World } from './preview';
import { button, holdRequests, host, press, sees, tap, waitForNoToast } from './userActions';
import { balanceOf, yuan } from './wallet';

test('a cancelled top-up can be paid later from its record; a bank transfer counts only after its review', async ({
  page,
  world,
  context,
}) => {
  await world.time('2026-11-30 10:00');
  await world.open({ as: 'principal', open: 'WalletStack' });
  const { balance = 0 } = await balanceOf(world);
  await press(page, '充值');
  await expect(page.getByRole('radio')).toHaveText(['微信支付', '支付宝支付', '线下转账']);
  await page.getByPlaceholder('请输入充值金额').fill('200，5'); // with the comma of a Chinese keyboard
  await press(page, '确认');
  await finishPayment(page, '取消');
  await sees(page, '支付失败');
  await press(page, '返回');
  await press(page, '充值记录');
  await tap(page, '+200.50');
  await press(page, '立即支付');
  await finishPayment(page, '支付后到账较慢');
  await sees(page, '已支付'); // even before the platform knows
  await expect(button(page, '立即支付')).toHaveCount(0);
  await expect(page.getByText('支付时间：')).toBeVisible();
  expect(await world.requests('/balance/recharge', 'POST')).toHaveLength(1);
  await press(page, '返回');
  await press(page, '返回');
  await sees(page, `可用余额 ¥ ${yuan(balance + 20_050)}`);

  await press(page, '充值');
  await page.getByPlaceholder('请输入充值金额').fill('300');
  await page.getByRole('radio', { name: '线下转账' }).click();
  await press(page, '确认');
  await sees(page, '请上传凭证');
  await waitForNoToast(page);
  await proveTransfer(page);
  await world.faults({ method: 'PUT', delay: 2500, times: 1 });
  await pick(page, () => press(page, '添加图片'), photo(300, 400));
  await sees(page, /^上传中/);
  await press(page, '确认');
  await sees(page, '图片还在上传，请稍候');
  await expect(button(page, '查看图片2')).toBeVisible();
  await press(page, '确认');
  await sees(page, '待审核');
  await expect(button(page, '查看付款凭证2')).toBeVisible();
  await press(page, '返回');
  await sees(page, `可用余额 ¥ ${yuan(balance + 20_050)}`);
  // Until somebody has reviewed the transfer, paying the same amount online needs a confirmation.
  await press(page, '充值');
  await page.getByPlaceholder('请输入充值金额').fill('300');
  await press(page, '确认');
  await sees(page, '上一笔转账尚未审核 仍要支付吗？');
  await press(page, '取消');
  const [, transfer] = await world.requests('/balance/recharge', 'POST');
  expect(transfer?.body).toMatchObject({ payMethod: 3, payMode: 1, amount: 30_000, remark: '' });

  // Two people look at one order: the slower one doesn't pay it again.
  const open = 'WalletStack?initialRoute=TopUpLogDetailScreen&orderNo=CZ1904';
  const colleague = await world.open({ as: 'director', open }, await context.newPage());
  await expect(button(colleague, '立即支付')).toBeVisible();
  await world.open({ as: 'principal', open });
  await press(page, '立即支付');
  await finishPayment(page, '确认支付');
  await sees(page, '支付成功');
  await press(colleague, '立即支付');
  await sees(colleague, '该订单已支付，请勿重复支付');
  await expect(button(colleague, '立即支付')).toHaveCount(0);
  expect(await world.hostCalls('pay', colleague)).toHaveLength(0);

  // A platform that knows of a payment may change the order's status only later.
  const path = '/v1/base/order/detail/CZ1904';
  await world.faults({ path, body: { ...(await world.as('principal').get<object>(path)), orderStatus: 0 } });
  await world.open({ as: 'director', open }, colleague);
  await sees(colleague, '已支付');
  await expect(button(colleague, '立即支付')).toHaveCount(0);
});

test('a top-up that may be paid online already isn’t paid by transfer as well without a question', async ({
  page,
  world,
}) => {
  await world.open({ as: 'principal', open: 'WalletStack?initialRoute=TopUpScreen' });
  await page.getByPlaceholder('请输入充值金额').fill('300');
  await page.getByRole('radio', { name: '线下转账' }).click();
  await proveTransfer(page);
  await page.getByRole('radio', { name: '微信支付' }).click();
  await page.evaluate(() => window.host.answer('pay', () => Promise.reject(new Error('The cashier has failed'))));
  await world.faults({ path: '/v1/base/order/detail/*', status: 429, body: { message: '请稍后再试' } });
  await press(page, '确认');
  await sees(page, '支付结果确认中，请勿重复支付');
  await waitForNoToast(page);
  await page.getByRole('radio', { name: '线下转账' }).click();
  await press(page, '确认');
  await sees(page, '暂时无法确认是否已购买 仍要支付吗？');
  await press(page, '取消');
  await world.faults({ path: '/v1/base/order/detail/*', body: { orderNo: 'CZ1' } }); // an order without its state
  await press(page, '确认');
  await sees(page, '暂时无法确认是否已购买 仍要支付吗？');
  await press(page, '取消');

  const [pay] = await world.hostCalls('pay');
  await world.pay(pay?.args[1]);
  await world.faults();
  await sees(page, '充值成功'); // found out once the platform answers again
  await sees(page, '充值单号：');
  expect(await world.requests('/balance/recharge', 'POST')).toHaveLength(1);
});

test('the user is asked before a new top-up while an earlier paid one hasn’t arrived, even if a later one has', async ({
  page,
  world,
}) => {
  const topUp = async (amount: string) => {
    await world.open({ as: 'principal', open: 'WalletStack?initialRoute=TopUpScreen' });
    await host(page, 'answer', 'pay', true); // the platform doesn't know it yet
    await page.getByPlaceholder('请输入充值金额').fill(amount);
    await press(page, '确认');
  };
  const question = '上一笔订单已支付，尚未到账 仍要支付吗？';
  await topUp('100');
  await sees(page, '充值单号：');
  await topUp('200');
  await sees(page, question);
  await press(page, '继续支付');
  await sees(page, '充值单号：');
  const [next] = await world.hostCalls('pay');
  await world.pay(next?.args[1]);
  await expect(page.getByText('支付时间：')).toBeVisible();
  await topUp('100');
  await sees(page, question);
});

test('the user is asked before a new top-up while nobody has reported the result of an earlier one, even if a later one is paid', async ({
  page,
  world,
}) => {
  const topUp = async (amount: string) => {
    await page.getByPlaceholder('请输入充值金额').fill(amount);
    await press(page, '确认');
  };
  const question = '上一笔订单的支付结果尚未确认 仍要支付吗？';
  const open = { as: 'principal', open: 'WalletStack?initialRoute=TopUpScreen' };
  await world.open(open);
  await host(page, 'hang', 'pay');
  await topUp('100');
  await expect.poll(async () => (await world.hostCalls('pay')).length).toBe(1);
  await host(page, 'emit', 'activity_on_resume');
  await sees(page, '订单尚未支付');
  await host(page, 'restore');
  await topUp('200');
  await sees(page, question);
  await press(page, '继续支付');
  await finishPayment(page, '确认支付');
  await sees(page, '充值单号：');

  await world.open(open);
  await topUp('300');
  await sees(page, question);
  await press(page, '取消');
  // A platform that fails says nothing about the payment.
  await world.faults({ path: '/v1/base/order/detail/*', status: 500 });
  await press(page, '确认');
  await sees(page, '暂时无法确认是否已购买 仍要支付吗？');
  await press(page, '继续支付');
  await finishPayment(page, '确认支付');
});

const failure = (page: Page) => page.getByRole('alert').filter({ hasText: '支付失败' });

/** Tops up with a cashier that doesn't say how the payment ended before `refuse` is called. Returns the number of the order. */
async function topUpWithoutResult(page: Page, world: World) {
  await world.open({ as: 'principal', open: 'WalletStack?initialRoute=TopUpScreen' });
  await page.getByPlaceholder('请输入充值金额').fill('300');
  await page.evaluate(() =>
    window.host.answer('pay', new Promise((answer) => addEventListener('refuse', () => answer(false)))),
  );
  await press(page, '确认');
  await expect.poll(() => world.hostCalls('pay')).toHaveLength(1);
  const [pay] = await world.hostCalls('pay');
  return pay?.args[1];
}

/** The host says that the order isn't paid. */
const refuse = (page: Page) => page.evaluate(() => dispatchEvent(new Event('refuse')));

/** The platform doesn't know of a payment the first `times` times that it is asked. */
const learnLate = (world: World, times: number) =>
  world.faults({ path: '/v1/base/order/detail/*', status: 200, body: { orderStatus: 0 }, times });

test('a user who pays an order again that is paid already is told so, although the cashier refuses it', async ({
  page,
  world,
}) => {
  const orderNo = await topUpWithoutResult(page, world);
  await world.pay(orderNo);

  await learnLate(world, 1);
  await host(page, 'answer', 'pay', false);
  await page.waitForTimeout(1000); // or the next press would count as a double tap
  await press(page, '确认');
  await sees(page, '充值成功');
  await sees(page, '充值单号：');
  expect((await world.hostCalls('pay')).map(({ args }) => args[1])).toEqual([orderNo, orderNo]);
});

test('a user whose payment the host has wrongly called unpaid doesn’t pay another amount on top', async ({
  page,
  world,
}) => {
  const orderNo = await topUpWithoutResult(page, world);
  const answerQuestions = await holdRequests(page, '**/order/detail/*');
  await refuse(page);
  await sees(page, '支付失败');
  await world.pay(orderNo);
  await page.getByPlaceholder('请输入充值金额').fill('200');
  await press(page, '确认');
  answerQuestions();
  await sees(page, '充值成功');
  await sees(page, '充值单号：');
  expect(await world.hostCalls('pay')).toHaveLength(1);
});

test('a payment that the host has wrongly called unpaid isn’t forgotten when the user tries another way to pay', async ({
  page,
  world,
}) => {
  const topUp = async (payMethod: string) => {
    await world.open({ as: 'principal', open: 'WalletStack?initialRoute=TopUpScreen' });
    await page.getByPlaceholder('请输入充值金额').fill('300');
    await page.getByRole('radio', { name: payMethod }).click();
    await press(page, '确认');
    await expect(cashier(page)).toBeVisible();
  };
  await topUp('微信支付');
  const orderNo = await finishPayment(page, '取消');
  await sees(page, '支付失败');
  await topUp('支付宝支付');
  await world.pay(orderNo);
  await finishPayment(page, '取消');
  await sees(page, '支付失败');
  await waitForNoToast(page);
  await press(page, '确认');
  await sees(page, '上一笔订单已支付 仍要支付吗？');
});

test('a user who has read that a top-up has failed is told about its success if the money arrives after all', async ({
  page,
  world,
}) => {
  await world.pay(await topUpWithoutResult(page, world));
  await learnLate(world, 2); // the second question follows at once, the third a second later
  await refuse(page);
  await sees(page, '支付失败');
  await sees(page, '充值成功');
  await sees(page, '充值单号：');
});

test('a user who has read that a top-up has succeeded doesn’t read it again when the host calls it unpaid', async ({
  page,
  world,
}) => {
  await world.pay(await topUpWithoutResult(page, world));
  await host(page, 'emit', 'activity_on_resume');
  await sees(page, '充值成功');
  await sees(page, '充值单号：');
  await waitForNoToast(page);
  await refuse(page);
  await expect(page.getByRole('alert').waitFor({ timeout: 1000 })).rejects.toThrow();
});

test('a user who cancels and pays again at once reads no failure of the first attempt at the cashier', async ({
  page,
  world,
}) => {
  await world.open({ as: 'principal', open: 'WalletStack?initialRoute=TopUpScreen' });
  await page.getByPlaceholder('请输入充值金额').fill('100');
  await press(page, '确认');
  await expect(cashier(page)).toBeVisible();
  await page.waitForTimeout(1000); // or the next press would count as a double tap
  await world.faults({ path: '*/order/detail/*', delay: 400 });
  await finishPayment(page, '取消');
  await press(page, '确认');
  await expect(cashier(page)).toBeVisible();
  await expect(failure(page).waitFor({ timeout: 1000 })).rejects.toThrow();
});

test('a user who has read that a top-up is unpaid is told about its success if the money arrives later', async ({
  page,
  world,
}) => {
  const orderNo = await topUpWithoutResult(page, world);
  await host(page, 'emit', 'activity_on_resume');
  await sees(page, '订单尚未支付');
  await world.pay(orderNo);
  await sees(page, '充值成功');
  await sees(page, '充值单号：');
});

/** Tops up, and loses the connection at the cashier for longer than a payment takes to arrive. */
async function topUpWithoutConnection(page: Page, world: World) {
  await world.open({ as: 'principal', open: 'WalletStack?initialRoute=TopUpScreen' });
  await page.getByPlaceholder('请输入充值金额').fill('100');
  await host(page, 'fail', 'pay');
  await world.faults({ path: '*/order/detail/*', drop: true });
  await press(page, '确认');
  await sees(page, '支付结果确认中，请勿重复支付');
  await page.waitForTimeout(8000);
}

test('a user who has lost the connection while paying is told that the top-up has failed once there is one again', async ({
  page,
  world,
}) => {
  await topUpWithoutConnection(page, world);
  await world.faults();
  await sees(page, '支付失败');
});

test('a user who pays another amount as soon as the connection is back reads no failure of the first one at the cashier', async ({
  page,
  world,
}) => {
  await topUpWithoutConnection(page, world);
  await host(page, 'restore');
  await page.getByPlaceholder('请输入充值金额').fill('200');
  await world.faults();
  await press(page, '确认');
  await press(page, '继续支付');
  await expect(cashier(page)).toBeVisible();
  await expect(failure(page).waitFor({ timeout: 4000 })).rejects.toThrow();
});

test('a user who pays a second top-up while the first is in doubt is told about the success of both', async ({
  page,
  world,
}) => {
  await world.open({ as: 'principal', open: 'WalletStack?initialRoute=TopUpScreen' });
  await page.evaluate(() =>
    window.host.answer('pay', (_: number, orderNo: string) => {
      return new Promise((done) => addEventListener(`paid ${orderNo}`, () => done(true)));
    }),
  );
  const report = async (index: number) => {
    const orderNo = (await world.hostCalls('pay'))[index]?.args[1];
    await page.evaluate((event) => dispatchEvent(new Event(event)), `paid ${orderNo}`);
  };
  for (const [index, amount] of ['100', '200'].entries()) {
    await page.getByPlaceholder('请输入充值金额').fill(amount);
    await press(page, '确认');
    if (index > 0) await press(page, '继续支付');
    await expect.poll(() => world.hostCalls('pay')).toHaveLength(index + 1);
    await host(page, 'emit', 'activity_on_resume');
    await sees(page, '订单尚未支付');
  }
  await report(0);
  await sees(page, '充值成功');
  await sees(page, '充值单号：');
  await waitForNoToast(page);
  await report(1);
  await sees(page, '支付成功');
});

test('after a transfer whose answer was lost, the user is asked before paying the same online', async ({
  page,
  world,
}) => {
  await world.open({ as: 'principal', open: 'WalletStack?initialRoute=TopUpScreen' });
  await page.getByPlaceholder('请输入充值金额').fill('300');
  await page.getByRole('radio', { name: '线下转账' }).click();
  await proveTransfer(page);
  await world.faults({ method: 'POST', path: '*/balance/recharge', lose: true, times: 1 });
  await press(page, '确认');
  await sees(page, '网络中断，可能已提交成功');
  await waitForNoToast(page);
  await page.getByRole('radio', { name: '微信支付' }).click();
  await press(page, '确认');
  await sees(page, '上一笔转账可能已提交 仍要支付吗？');
  await press(page, '取消');
  expect(await world.requests('/balance/recharge', 'POST')).toHaveLength(1);
  await page.getByPlaceholder('请输入充值金额').fill('200');
  await press(page, '确认');
  await finishPayment(page, '取消');
  await page.getByPlaceholder('请输入充值金额').fill('300');
  await page.getByRole('radio', { name: '线下转账' }).click();
  await press(page, '确认');
  await sees(page, '上次提交可能已经成功，仍要再次提交吗？');
  await press(page, '确定');
  await sees(page, '待审核');
});
