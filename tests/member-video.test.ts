import type { OrderNumbers } from '../src/store/usePaymentStore';
import { leaveCoupons } from './memberPurchase';
import { cashier, finishPayment } from './paying';
import { expect, test, type World } from './preview';
import { holdRequests, host, leaveApp, press, sees } from './userActions';

/** Sets how the school offers its live video. */
const agreeOn = (world: World, terms: { chargeType?: number; isParent?: number; openEndDate?: number }) =>
  world.as('principal').put('/v1/contact/institution/open/pay', terms);

const order = async (world: World, path: string) => (await world.requests(path, 'POST')).at(-1)?.body;

/** Whether nothing covers the tick at the end of a row once the page is scrolled to its end. */
function hasFreeTick(row: Element) {
  for (let box = row.parentElement; box; box = box.parentElement) box.scrollTop = box.scrollHeight;
  const { right, top, height } = row.getBoundingClientRect();
  return row.contains(document.elementFromPoint(right - 12, top + height / 2));
}

test('a user can buy the live video for chosen relatives, or together with the membership', async ({ page, world }) => {
  await page.setViewportSize({ width: 360, height: 800 }); // the customer service button lies lower than on a small phone
  await world.time('2026-11-30 18:00');
  await world.open({ as: 'father', open: 'MemberStack' });
  await leaveCoupons(page);
  await page.getByRole('tab', { name: '宝贝在线' }).click();
  await page.getByRole('radio', { name: '宝贝在线年卡' }).click();
  await sees(page, /每月￥22.33元/);
  await press(page, /立即开启守护/);
  await sees(page, '请选择开通人员');
  await page.getByRole('checkbox', { name: /王雨晴/ }).click();
  await page.getByRole('checkbox', { name: /赵秀兰/ }).click();
  expect(await page.getByRole('checkbox', { name: /赵秀兰/ }).evaluate(hasFreeTick)).toBe(true);
  await press(page, /立即开启守护/);
  await finishPayment(page, '确认支付');
  await sees(page, '已支付');
  expect(await order(world, '/babyline/create')).toEqual({
    packageId: 22,
    payMethod: 1,
    openUser: [await world.id('王雨晴'), await world.id('赵秀兰')],
    chargeType: 2,
  });
  await press(page, '返回');
  await expect(page.getByText(/王雨晴.*到期日期：2027-11-30/)).toBeVisible();

  // Without a joint membership the package is for the buyer alone.
  await page.getByRole('tab', { name: '联合会员' }).click();
  await press(page, '立即支付开通');
  await expect(cashier(page)).toBeVisible();
  // A user who reads the bank's code in another app gets no message on return, as nothing is decided yet.
  const isLookedUp = page.waitForResponse(/order\/parents\//);
  await leaveApp(page, () => world.time('2026-11-30 18:01'));
  await isLookedUp;
  // Coming back to the page below doesn't end the payment, either.
  await host(page, 'emit', 'activity_on_resume');
  await sees(page, '订单尚未支付');
  await finishPayment(page, '取消');
  await sees(page, '支付失败');
  await sees(page, /^支付剩余时间：(30:00|2\d:\d\d)$/);
  expect(await order(world, '/joint/create')).toMatchObject({
    packageId: 24,
    month: 12,
    payMethod: 2,
    openUser: [String(await world.id('李志远'))],
    chargeType: 2,
    vipPackageId: 1,
    amount: 36900,
  });

  // If the money arrives after all, the order's page is already open, and doesn't open again when the user leaves it.
  await press(page, '返回');
  await press(page, '立即支付开通');
  await expect(cashier(page)).toBeVisible();
  const answerQuestions = await holdRequests(page, '**/order/parents/*');
  const orderNo = await finishPayment(page, '取消');
  await sees(page, '支付失败');
  await world.pay(orderNo);
  answerQuestions();
  await sees(page, '已支付');
  await press(page, '返回');
  await sees(page, '支付成功');
});

test('parents can buy the live video for their child if the school sells it, and are asked before they pay for it twice', async ({
  page,
  world,
}) => {
  await world.time('2026-11-30 18:00');
  await agreeOn(world, { chargeType: 3 });

  await test.step('a mother buys it for her child', async () => {
    const answerOffer = await holdRequests(page, '**/joint/packages*');
    await world.open({ as: 'parent', open: 'MemberStack' });
    await leaveCoupons(page);
    await page.getByRole('tab', { name: '宝贝在线' }).click();
    await press(page, /立即开启守护/);
    await sees(page, '请选择套餐'); // not that she has to choose people
    answerOffer();
    await sees(page, '开通人员：李沐辰');
    await press(page, /立即开启守护/);
    await expect(cashier(page)).toBeVisible();
    const openUser = [String(await world.id('李沐辰'))];
    expect(await order(world, '/babyline/create')).toMatchObject({ openUser, chargeType: 3 });
    await finishPayment(page, '确认支付');
    await sees(page, '已支付');
  });

  await test.step('a renewal needs no confirmation if the page already shows the end date', async () => {
    await world.open({ as: 'parent', open: 'MemberStack' });
    await page.getByRole('tab', { name: '宝贝在线' }).click();
    await sees(page, /^2026-12-30 到期$/);
    await sees(page, '开通人员：李沐辰');
    await press(page, /立即开启守护/);
    await finishPayment(page, '取消');
    await press(page, '返回');
  });

  await test.step('a joint package needs a confirmation, as its page shows the end dates only after scrolling', async () => {
    await page.getByRole('tab', { name: '联合会员' }).click();
    await press(page, '立即支付开通');
    await sees(page, '视频服务已开通： 李沐辰至2026-12-30 栖果会员已开通至2027-06-18 仍要支付吗？');
    await press(page, '取消');
    await expect(cashier(page)).toHaveCount(0);
  });

  await test.step('the live video’s own page asks, too, as a small phone shows the end dates there only after scrolling', async () => {
    const vip = { packageId: 2, payMethod: 1 };
    const { orderNo } = await world.as('father').post<object, OrderNumbers>('/v1/base/order/vip/create', vip);
    await world.pay(orderNo);
    await world.open({ as: 'father', open: 'TavrelStack' });
    await page.getByRole('radio', { name: /栖果会员年卡/ }).click();
    await sees(page, '栖果会员：2026-12-30 到期');
    await press(page, '立即支付开通');
    await press(page, '继续开通');
    await sees(page, '视频服务已开通： 李沐辰至2026-12-30 栖果会员已开通至2026-12-30 仍要支付吗？');
    await press(page, '取消');
    await expect(cashier(page)).toHaveCount(0);
  });

  await test.step('parents who can’t buy the live video online are told to contact the school', async () => {
    for (const [as, terms] of [
      ['siblings', { isParent: 0 }],
      ['audit', { isParent: 1, openEndDate: Date.UTC(2026, 10, 29) / 1000 }],
    ] as const) {
      await agreeOn(world, terms);
      await world.open({ as, open: 'MemberStack' });
      await leaveCoupons(page);
      for (const name of ['宝贝在线', '联合会员']) {
        await page.getByRole('tab', { name }).click();
        await sees(page, '暂时无法在线购买，请联系宝贝所在园所购买此服务');
      }
    }
  });
});
