import type { Page } from '@playwright/test';
import type { PackageOrder, SchoolOrderRow } from '../src/screens/tavrelBaby/requests/schoolPackage';
import type { OrderNumbers } from '../src/store/usePaymentStore';
import { cashier, finishPayment, proveTransfer } from './paying';
import { expect, test, type World } from './preview';
import { button, host, press, sees, signAndSave, tap, waitForNoToast } from './userActions';
import { balanceOf } from './wallet';

const opening = { as: 'principal', open: 'TavrelStack?initialRoute=IndexScreen' };
const orderList = { as: 'principal', open: 'TavrelStack?initialRoute=OrderListScreen&index=1' };

const choose = (page: Page, name: string) => page.getByRole('radio', { name }).last().click();

async function chooseYears(page: Page, years: string) {
  await press(page, /选择年限/);
  await choose(page, years);
  await press(page, '确定');
}

const ordersOf = async (world: World) => {
  const { list } = await world.as('principal').get<{ list: SchoolOrderRow[] }>('/v1/base/orders?serviceType=1');
  return list;
};

/** Puts money, in fen, into the wallet of a new school. */
async function fillWallet(world: World, amount: number) {
  const recharge = '/v1/base/order/balance/recharge';
  const order = await world.as('principal').post<object, { orderNo: string }>(recharge, { amount, payMethod: 1 });
  await world.pay(order.orderNo);
}

test('a principal buys a camera package from the wallet, signs the contract, and later upgrades the package', async ({
  page,
  world,
}) => {
  await world.time('2026-11-30 10:00');

  await test.step('the principal reads the contract and the terms first', async () => {
    await world.open({ ...opening, scene: 'empty' });
    await sees(page, '当前套餐允许接入8路摄像头');
    await tap(page, '预览合同');
    await sees(page, '合同签署');
    await press(page, '返回');

    // Analytics is also told of a tap on a link in a text.
    const isTracked = page.evaluate(
      () => new Promise((resolve) => Object.assign(window, { __ombriSensorsClick: () => resolve(true) })),
    );
    await page.getByRole('link', { name: /包年服务协议/ }).click();
    expect(await isTracked).toBe(true);
    await press(page, '返回');
  });

  await test.step('a package with a minimum of two years can’t be bought for one', async () => {
    await choose(page, '旗舰版');
    await chooseYears(page, '1年');
    await sees(page, '当前套餐最低年限为2年');
    await press(page, '取消');
    await choose(page, '标准版');
    await chooseYears(page, '2年');
    await sees(page, /合计： ¥4000.00/);
  });

  await test.step('she can pay from the wallet only when there is enough money in it', async () => {
    await choose(page, '钱包支付');
    await waitForNoToast(page);
    await press(page, '确认支付');
    await sees(page, '余额不足!');
    expect(await ordersOf(world)).toHaveLength(0);
    await fillWallet(world, 200_000); // exactly the price
    await world.open(opening);
    await choose(page, '标准版');
    await choose(page, '钱包支付');
    await sees(page, /可用余额:2000.00元/);
    await press(page, '确认支付');
  });

  await test.step('she signs the contract', async () => {
    await press(page, '立即签署');
    await press(page, '确定');
    await signAndSave(page);
    await expect(button(page, '导出PDF')).toBeVisible({ timeout: 20_000 }); // the phone makes the PDF itself
    expect((await balanceOf(world)).balance).toBe(0);
    expect(await world.hostCalls('publishEvent')).toContainEqual(
      expect.objectContaining({ args: expect.arrayContaining(['tavrelBabyOpen']) }),
    );

    await world.open({ as: 'principal', open: 'ContractStack' });
    await expect(button(page, '查看合同')).toHaveCount(1);
  });

  await test.step('later she upgrades to larger packages', async () => {
    await fillWallet(world, 300_000);
    // Half of the year is left.
    await world.time('2027-06-01 10:00');
    await world.open(orderList);
    await press(page, '升级');
    await sees(page, /合计： ¥792.16/);
    // A package without a price can't be chosen.
    await world.faults({
      path: '*/upgrade/amount',
      status: 403,
      body: { message: '暂时无法报价' },
      delay: 300,
      times: 1,
    });
    await choose(page, '集团版');
    await expect(button(page, '确认支付')).toBeDisabled();
    await sees(page, '暂时无法报价');
    await expect(page.getByRole('radio', { name: '旗舰版' })).toBeChecked();
    await choose(page, '集团版');
    await sees(page, /合计： ¥2496.82/);
    await expect(button(page, /现有套餐年限/)).toHaveCount(0);
    await choose(page, '钱包支付');
    await press(page, '确认支付');
    await sees(page, '支付成功');
    await waitForNoToast(page);
    await press(page, '升级');
    await sees(page, '当前套餐已是最高等级,无需升级！');
  });

  await test.step('the second order needs no contract of its own', async () => {
    await tap(page, '岚汐宝贝服务升级');
    await sees(page, '集团版');
    await sees(page, '已支付');
    await expect(button(page, '签署合同')).toHaveCount(0);
    await press(page, '返回');
    await tap(page, '岚汐宝贝服务开通');
    await press(page, '查看合同');
    await expect(button(page, '导出PDF')).toBeVisible();
  });
});

test('an unpaid renewal can’t be upgraded, and renewing again pays the same order', async ({ page, world }) => {
  await world.time('2026-11-30 23:50');
  const openEndDate = Date.UTC(2027, 0, 30) / 1000; // in two months
  await world.as('principal').put('/v1/contact/institution/open/pay', { openEndDate });
  await world.open(orderList);
  const before = await ordersOf(world);
  await press(page, '续签');
  await expect(page.getByRole('radio', { name: /版/ })).toHaveText([/标准版/]);
  await press(page, '确认支付');
  await finishPayment(page, '取消');
  await sees(page, '支付失败');
  await waitForNoToast(page);

  await press(page, '返回');
  await expect(page.getByText('岚汐宝贝服务续签')).toHaveCount(before.length);
  await press(page, '升级');
  await sees(page, '旗舰版');
  await press(page, '返回');
  await host(page, 'open', 'rn://WalletStack?initialRoute=TopUpScreen'); // its order doesn't replace the renewal's
  await page.getByPlaceholder('请输入充值金额').fill('300');
  await press(page, '确认');
  await finishPayment(page, '取消');
  await host(page, 'close');
  await press(page, '续签');
  await press(page, '确认支付');
  await finishPayment(page, '取消');
  await sees(page, '支付失败');
  expect(await ordersOf(world)).toHaveLength(before.length + 1);

  // A price is valid only on its day.
  await waitForNoToast(page); // by then, the page has reloaded
  await world.time('2026-12-01 00:05');
  await press(page, '确认支付');
  await sees(page, '操作已经超时,请重新选择!');
  await choose(page, '标准版');
  await waitForNoToast(page);
  await press(page, '确认支付');
  await expect(cashier(page)).toBeVisible();
  // The form may be gone before the host says that the order is paid.
  await world.faults({ path: '*/base/order/packages', body: { list: [] } });
  await host(page, 'emit', 'activity_on_resume');
  await sees(page, '当前套餐与套餐列表套餐不匹配,请联系客服!');
  await finishPayment(page, '支付后到账较慢');
  await sees(page, '合同签署');
  await expect(button(page, '立即签署')).toBeVisible();
  await world.faults();

  // A link with an order that was never paid doesn't lead to an upgrade, either.
  const [unpaid] = (await ordersOf(world)).slice(1);
  await world.open({ ...opening, open: `${opening.open}&openType=2&orderId=${unpaid?.orderId}` });
  await sees(page, '订单列表');
});

test('a bank transfer needs a proof of payment, and the school can’t order again until the transfer is reviewed', async ({
  page,
  world,
}) => {
  await world.time('2026-11-30 10:00');
  await world.open(orderList);
  await press(page, '续签');
  await choose(page, '线下支付');
  await press(page, '确认支付');
  await sees(page, '请上传转账凭据!');
  await waitForNoToast(page);
  await proveTransfer(page);
  await press(page, '确认支付');
  await sees(page, '园所的服务已开通至2027-11-30 仍要支付吗？'); // the service runs for a long time yet
  await press(page, '继续支付');
  await sees(page, '提交成功');
  await sees(page, '订单列表');
  await expect(button(page, '续签')).toHaveCount(0);
  const [order] = await world.requests('/base/order/renewal', 'POST');
  expect(order?.body).toMatchObject({
    payMethod: 3,
    payMode: 1,
    orderAmount: 200_000,
    activeMonths: '12',
    payProofUrl: expect.stringMatching(/^\["http[^"]+"\]$/),
  });

  await world.open(opening);
  await sees(page, '您有岚汐宝贝服务的订单在待审核中!');

  // Pulling the list down shows the result of the review.
  await world.open(orderList);
  const renewal = page.getByText('岚汐宝贝服务续签').first();
  await expect(renewal).toBeVisible();
  await expect(button(page, '续签')).toHaveCount(0);
  const [waiting] = await ordersOf(world);
  await world.as('principal').put(`/v1/base/orders/${waiting?.orderId}/review`);
  await expect(async () => {
    await renewal.hover({ timeout: 1000 });
    await page.mouse.wheel(0, -300);
    await expect(button(page, '续签')).toBeVisible({ timeout: 1000 });
  }).toPass();
  await renewal.click();
  await sees(page, '订单审核时间：');
  await expect(button(page, '签署合同')).toBeVisible();
});

test('the page of a new contract waits until the platform knows of the payment', async ({ page, world }) => {
  await world.open({ ...opening, scene: 'empty' });
  await host(page, 'answer', 'pay', true);
  await press(page, '确认支付');
  await sees(page, '合同签署');
  await page.waitForTimeout(7000); // longer than a platform should take
  await expect(page.getByText('该订单没有合同')).toHaveCount(0);
  const [pay] = await world.hostCalls('pay');
  await world.pay(pay?.args[1]);
  await expect(button(page, '立即签署')).toBeVisible();
});

test('a colleague is asked before buying an upgrade that the school already has', async ({ page, world, context }) => {
  const [current] = await ordersOf(world);
  const open = `${opening.open}&openType=2&orderId=${current?.orderId}`;
  const colleague = await world.open({ as: 'director', open }, await context.newPage());
  await press(colleague, '确认支付');
  await finishPayment(colleague, '取消');
  await sees(colleague, '支付失败');

  // If a page of the host comes next, the message can be read first.
  await page.bringToFront();
  await world.open({ ...opening, open });
  await choose(page, '钱包支付');
  await press(page, '确认支付');
  await sees(page, '支付成功');

  await colleague.bringToFront();
  await waitForNoToast(colleague);
  await press(colleague, '确认支付');
  await sees(colleague, '园所的套餐已升级为32路摄像头 仍要支付吗？');
  await press(colleague, '取消');
  await expect(cashier(colleague)).toHaveCount(0);
});

test('with free access, the principal pays only from the wallet and confirms the amount', async ({ page, world }) => {
  await world.as('principal').put('/v1/contact/institution/open/pay', { chargeType: 4 });
  await world.open(opening);
  await sees(page, /合计： ¥1200.00（从钱包抵扣）/);
  await expect(page.getByRole('radio', { name: /支付/ })).toHaveText([/钱包支付/]);
  await press(page, '确认支付');
  await sees(page, '你当前套餐为8路 1200.00元,合计1200.00元,免费接入包年服务费将从钱包余额中抵扣?');
  await press(page, '取消');
  await chooseYears(page, '3年');
  await press(page, '确认支付');
  await sees(page, '你当前套餐为8路 1200.00元,合计3600.00元,免费接入包年服务费将从钱包余额中抵扣?');
  await press(page, '取消');
  await chooseYears(page, '1年');
  // Meanwhile it is bought on another phone.
  const other = world.as('principal');
  const order = await other.post<Partial<PackageOrder>, OrderNumbers>('/v1/base/order/open', {
    ...{ packageId: '42', activeMonths: '12', orderAmount: 120_000 },
    ...{ payMethod: 4, payProofUrl: '[]' },
  });
  await other.post('/v1/base/order/balance/pay', { orderId: order.orderId });
  await press(page, '确认支付');
  await press(page, '继续支付');
  const question = /^园所的服务已开通至\S+\s仍要支付吗？$/;
  await sees(page, question);
  await press(page, '取消');
  expect(await world.requests('/base/order/open', 'POST')).toHaveLength(0);
  await press(page, '确认支付');
  await press(page, '继续支付');
  await sees(page, question);
  await press(page, '继续支付');
  await sees(page, '合同签署');

  // A teacher may not spend the school's money, but has the usual ways to pay.
  await world.open({ ...opening, as: 'teacher' });
  await sees(page, /合计： ¥1200.00$/);
  await expect(page.getByRole('radio', { name: /支付/ })).toHaveText(['微信支付', '支付宝支付', '线下支付']);
});
