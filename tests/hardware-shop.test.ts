import { askShop, fillCart, quantityOf, settle, shopRequests } from './deviceShop';
import { finishPayment, proveTransfer } from './paying';
import { expect, test } from './preview';
import {
  button,
  chooseOption,
  holdRequests,
  press,
  pressBackKey,
  sees,
  swipeLeft,
  visitOtherPage,
  waitForNoToast,
} from './userActions';
import { balanceOf } from './wallet';

const order = '/api/hw/order/create';

test('the principal orders two of three products by bank transfer, and signs the contract after the review', async ({
  page,
  world,
}) => {
  await world.time('2026-11-30 10:00');

  await test.step('the principal finds a router by its name', async () => {
    await world.open({ as: 'principal', open: 'HardwareStack' });
    await press(page, '搜索商品');
    await page.getByPlaceholder('请输入关键词').fill('路由器');
    await press(page, /^无线路由器/);
    await press(page, '加入购物车');
    await press(page, '加入购物车');
    await sees(page, '加入购车物成功');
    await press(page, '返回');
    await press(page, '返回');
  });

  await test.step("she finds attendance cards by their category, and can't order fewer than fifty", async () => {
    await press(page, '分类');
    await page.getByRole('tab', { name: '考勤门禁' }).last().click();
    await page.getByRole('checkbox', { name: '考勤卡' }).click();
    await press(page, /^考勤卡/);
    await waitForNoToast(page);
    await press(page, '加入购物车');
    await page.getByRole('textbox', { name: '数量' }).fill('');
    await pressBackKey(page);
    await press(page, '加入购物车');
    await expect(page.getByRole('textbox', { name: '数量' })).toHaveValue('50');
    await press(page, '减少');
    await sees(page, '商品数量不能小于50');
    await press(page, '加入购物车');
    await waitForNoToast(page);
    await press(page, '返回');
    await press(page, '返回');
    await fillCart(world, { 401: 1 });
  });

  await test.step('she orders two of the three products by bank transfer, after confirming their new prices', async () => {
    await press(page, '购物车2');
    await quantityOf(page, '无线路由器').fill('3');
    await settle(page, '无线路由器', '考勤卡');
    await sees(page, 'x 3');
    await sees(page, 'x 50');

    await world.as('principal').put('/shop/products/502', { price: 30_000, discount: 20_000 });
    await page.getByPlaceholder('请留言').fill('请在周末送货');
    await page.getByRole('radio', { name: '线下支付' }).click();
    await press(page, '确定');
    await sees(page, '请上传付款凭据');
    await waitForNoToast(page);
    await proveTransfer(page);
    await press(page, '确定');
    const question = page.getByRole('alertdialog');
    await expect(question).toContainText('商品价格产生变化是否继续提交?');
    await expect(question).toContainText('订单金额 ¥'); // of the new prices
    await expect(page.getByText('¥200.00').last()).toBeVisible();
    await question.getByRole('button', { name: '确定' }).click();
  });

  await test.step('the order waits for its review', async () => {
    await sees(page, '硬件订单');
    await sees(page, '待审核');
    await expect(button(page, '查看付款凭证')).toBeVisible();
    await expect(button(page, '签署合同')).toHaveCount(0);
    const sent = await shopRequests(world, 'post', order);
    expect(sent).toHaveLength(2);
    expect(sent[1]).toMatchObject({
      products: [
        { product_id: 204, quantity: 50, price: '2.50' },
        { product_id: 502, quantity: 3, price: '200.00' },
      ],
      address_id: 1,
      delivery_pay_type: 2,
      delivery_type: 1,
      remark: '请在周末送货',
      pay_mode: 1,
      pay_method: 3,
    });
    const { data } = await askShop<{ data: object[] }>(world, 'get', '/api/hw/cart');
    expect(data).toMatchObject([{ product_id: 401 }]);
  });

  await test.step('she signs the contract once the order has been reviewed', async () => {
    await world.time('2026-11-30 10:30');
    await page.evaluate(() => window.host.open('rn://HardwareStack'));
    await expect(button(page, '购物车1')).toBeVisible();
    await pressBackKey(page);
    await sees(page, '待发货');
    await press(page, '签署合同');
    await sees(page, '合同签署');
  });
});

test('nothing can be ordered before the fees are known, and a late response never replaces newer fees', async ({
  page,
  world,
}) => {
  await fillCart(world, { 303: 1 });
  await world.open({ as: 'principal', open: 'HardwareStack?initialRoute=ShoppingCartScreen' });
  await world.faults({ path: '/api/hw/address', delay: 3000, times: 1 });
  await settle(page, '故事投影仪');
  await expect(page.getByText('选择收货地址')).toHaveCount(0); // the default address is still loading
  await sees(page, '¥15.80');

  const choose = async (carrier: string) => {
    await press(page, /^快递\/物流公司/);
    await chooseOption(page, carrier);
  };
  await world.faults({ path: '/api/hw/order/fee', delay: 3000, times: 1 });
  const late = page.waitForResponse((answer) => answer.request().postData()?.includes('京东快递') === true);
  await choose('京东快递');
  await press(page, '确定');
  await sees(page, '订单金额尚未算出');
  await choose('中通快递');
  await sees(page, '¥11.90');
  await late;
  await sees(page, '¥11.90');

  await waitForNoToast(page);
  const fees = { productFee: '1899.00', packFee: '0.00', deliveryFee: '50.00', orderAmount: '1949.00' };
  const dearer = { path: '/api/hw/order/fee', body: { data: { data: fees } } };
  await world.faults(dearer);
  await press(page, '确定');
  await sees(page, '订单金额已变化，请确认后再提交');
  await sees(page, '¥1949.00');
  expect(await shopRequests(world, 'post', order)).toEqual([]);

  await waitForNoToast(page);
  await world.faults(dearer, { path: order, body: {} });
  await press(page, '确定');
  await sees(page, '订单创建失败');
  await page.getByPlaceholder('请留言').fill('请在周末送货');
  await press(page, '返回');
  await sees(page, '备注尚未提交，确定离开吗？');
});

test('an order contains what the cart shows, even when changes are slow, refused or made on another phone', async ({
  page,
  world,
}) => {
  await fillCart(world, { 305: 1, 307: 2 });
  await world.open({ as: 'principal', open: 'HardwareStack?initialRoute=ShoppingCartScreen' });
  const speakers = quantityOf(page, '教室音箱');

  await test.step('a new quantity that the shop refuses is undone', async () => {
    await world.faults({ method: 'patch', path: '/api/hw/cart', status: 400, body: { message: '库存不足' }, times: 1 });
    await speakers.fill('90');
    await sees(page, '库存不足');
    await expect(speakers).toHaveValue('1');
  });

  await test.step('a quantity changed on another phone is shown when she returns to the cart', async () => {
    await askShop(world, 'patch', '/api/hw/cart', { product_id: 307, quantity: 8 });
    await visitOtherPage(page);
    await expect(quantityOf(page, '无线话筒')).toHaveValue('8');
  });

  await test.step("checkout doesn't open if the shop refuses the quantity that was just typed", async () => {
    await waitForNoToast(page);
    await page.getByRole('checkbox', { name: '教室音箱' }).click();
    await world.faults({ method: 'patch', path: '/api/hw/cart', status: 400, body: { message: '库存不足' } });
    const refuse = await holdRequests(page, '**/crm/query');
    await speakers.fill('90');
    await press(page, '结算（1）');
    refuse();
    await sees(page, '库存不足');
    await expect(speakers).toHaveValue('1');
    await expect(button(page, '结算（1）')).toBeEnabled();
  });

  await test.step('after several quick changes of a quantity the last one is ordered', async () => {
    // The first change is slow: of the later ones, only the last is sent after it. The total price changes at once.
    await world.faults();
    const accept = await holdRequests(page, '**/crm/query');
    for (const count of ['4', '5', '6']) await speakers.fill(count);
    await sees(page, '共1614.00元');
    await press(page, '结算（1）');
    accept();
    await sees(page, 'x 6');
    expect((await shopRequests(world, 'patch', '/api/hw/cart')).at(-1)).toEqual({ product_id: 305, quantity: 6 });
  });

  await test.step('changes to the cart by another phone or the shop are shown before checkout', async () => {
    const reload = page.waitForResponse((answer) => !!answer.request().postData()?.includes('/api/hw/cart"'));
    await press(page, '返回');
    await page.getByRole('checkbox', { name: '教室音箱' }).click();
    await page.getByRole('checkbox', { name: '无线话筒' }).click();
    await sees(page, '共3206.00元');
    await reload; // or it would already contain the changes
    await askShop(world, 'patch', '/api/hw/cart', { product_id: 305, quantity: 10 });
    await world.as('principal').put('/shop/products/307', { minOrder: 20 });
    await press(page, '结算（2）');
    await sees(page, '购物车已变化，请确认后再结算');
    await expect(speakers).toHaveValue('10');
    await expect(quantityOf(page, '无线话筒')).toHaveValue('20');
    await sees(page, '共6670.00元');
    await waitForNoToast(page);
    await press(page, '结算（2）');
    await sees(page, 'x 10');
    await sees(page, 'x 20');
  });

  await test.step("a product that is just being removed from the cart isn't ordered", async () => {
    await press(page, '返回');
    await page.getByRole('checkbox', { name: '全选' }).click();
    await world.faults({ method: 'delete', path: '/api/hw/cart', delay: 1500, times: 1 });
    await swipeLeft(page, page.getByRole('group', { name: '教室音箱', exact: true }));
    await press(page, '删除');
    await press(page, '结算（2）');
    await sees(page, '删除成功');
    await expect(button(page, '结算（1）')).toBeEnabled();
  });
});

test('an unpaid order can be paid later, a changed address needs a new one, and too low a balance creates none', async ({
  page,
  world,
}) => {
  await fillCart(world, { 402: 1, 401: 1 });
  await world.open({ as: 'principal', open: 'HardwareStack?initialRoute=ShoppingCartScreen' });
  await quantityOf(page, '晨检机器人').fill('9');
  await settle(page, '晨检机器人');
  await expect(button(page, /^快递/)).toHaveCount(0); // the robot is only sent by freight
  await page.getByRole('radio', { name: /^钱包支付/ }).click();
  await sees(page, '¥133470.00'); // nothing can be ordered before the price is there
  await press(page, '确定');
  await sees(page, '余额不足!');
  expect(await shopRequests(world, 'post', order)).toEqual([]);
  await waitForNoToast(page);

  await page.getByRole('radio', { name: '微信支付' }).click();
  await press(page, '确定');
  await finishPayment(page, '取消');
  await sees(page, '支付失败');
  // What the phone stores of the order tells the next user nothing.
  const kept = await page.evaluate(() => localStorage.getItem('app-paymentStore'));
  expect(kept).toContain('orderNo');
  expect(kept).not.toMatch(/[一-龥]/);
  await press(page, '返回');
  await settle(page, '晨检机器人'); // the robot is still in the cart
  await waitForNoToast(page);
  await press(page, '确定');
  await finishPayment(page, '取消');
  await sees(page, '支付失败');
  expect(await shopRequests(world, 'post', order)).toHaveLength(1);

  const { data } = await askShop<{ data: object[] }>(world, 'get', '/api/hw/address');
  await askShop(world, 'patch', '/api/hw/address/1', { ...data[0], address: '文一路9号' });
  await visitOtherPage(page);
  await sees(page, '文一路9号');
  await waitForNoToast(page);
  // If a colleague changes the address while the page is open, nothing is sent there before she has seen it.
  await askShop(world, 'patch', '/api/hw/address/1', { ...data[0], address: '文二路3号' });
  await press(page, '确定');
  await sees(page, '收货地址已变化，请确认后再提交');
  await sees(page, '文二路3号');
  await waitForNoToast(page);
  await press(page, '确定');
  await finishPayment(page, '确认支付');
  await sees(page, '硬件订单');
  await sees(page, '已支付');
  await sees(page, '浙江省杭州市西湖区文二路3号');
  expect(await shopRequests(world, 'post', order)).toHaveLength(2);
  // The shop's pages have closed with the order: going back closes the root view.
  await press(page, '返回');
  await expect(page.locator('[data-root-tag]')).toHaveCount(0);
});

test('the user is still asked about a transfer whose response was lost if the freight has changed since', async ({
  page,
  world,
}) => {
  await fillCart(world, { 303: 1 });
  await world.open({ as: 'principal', open: 'HardwareStack?initialRoute=ShoppingCartScreen' });
  await settle(page, '故事投影仪');
  await page.getByRole('radio', { name: '线下支付' }).click();
  await proveTransfer(page);
  await world.faults({ path: order, drop: true });
  await press(page, '确定');
  await sees(page, '网络中断，可能已提交成功');
  await waitForNoToast(page);

  const fees = { productFee: '1899.00', packFee: '0.00', deliveryFee: '50.00', orderAmount: '1949.00' };
  await world.faults({ path: '/api/hw/order/fee', body: { data: { data: fees } } });
  await press(page, '确定');
  await sees(page, '上次提交可能已经成功，仍要再次提交吗？');
  await press(page, '确定');
  await sees(page, '订单金额已变化，请确认后再提交');
  await page.getByRole('radio', { name: '微信支付' }).click();
  await press(page, '确定');
  await sees(page, '上一笔转账可能已提交 仍要支付吗？');
});

test("a product that was ordered on the phone isn't ordered again on the tablet without a question", async ({
  page,
  world,
  context,
}) => {
  await fillCart(world, { 402: 1 });
  const cart = { as: 'principal', open: 'HardwareStack?initialRoute=ShoppingCartScreen' };
  const tablet = await world.open(cart, await context.newPage());
  await settle(tablet, '晨检机器人');
  await sees(tablet, 'x 1');

  await page.bringToFront();
  await world.open(cart);
  await settle(page, '晨检机器人');
  await sees(page, 'x 1');
  await press(page, '确定');
  await finishPayment(page, '确认支付');
  await sees(page, '已支付');

  await tablet.bringToFront();
  await press(tablet, '确定');
  await sees(tablet, '购物车中已没有晨检机器人，可能已下单 仍要支付吗？');
  await press(tablet, '取消');
  expect(await shopRequests(world, 'post', order)).toHaveLength(1);
});

test('if the payment succeeds while the user reads the contract, going back leads to the order instead of the shop', async ({
  page,
  world,
}) => {
  await fillCart(world, { 303: 1 });
  await world.open({ as: 'principal', open: 'HardwareStack?initialRoute=ShoppingCartScreen' });
  await settle(page, '故事投影仪');
  await sees(page, '¥15.80');
  await page.evaluate(() =>
    window.host.answer('pay', () => new Promise((done) => addEventListener('paid', () => done(true)))),
  );
  await press(page, '确定');
  await expect.poll(() => world.hostCalls('pay')).toHaveLength(1);
  await page.getByRole('link', { name: '预览合同' }).click();
  await sees(page, '合同签署');
  await page.evaluate(() => dispatchEvent(new Event('paid')));
  await sees(page, '提交成功！');
  await press(page, '返回');
  await sees(page, '硬件订单');
  await sees(page, '已支付'); // although the shop doesn't know it yet
  await press(page, '返回');
  await expect(page.locator('[data-root-tag]')).toHaveCount(0);
});

test('devices that the wallet has paid for aren’t paid again without a question if the app was closed before the answer', async ({
  page,
  world,
}) => {
  const { balance = 0 } = await balanceOf(world);
  const taken = async () => balance - ((await balanceOf(world)).balance ?? 0);
  const buy = async () => {
    await world.open({ as: 'principal', open: 'HardwareStack?initialRoute=SearchScreen' });
    await page.getByPlaceholder('请输入关键词').fill('投影仪');
    await press(page, /^故事投影仪/);
    await press(page, '立即购买');
    await press(page, '立即购买');
    await page.getByRole('radio', { name: /^钱包支付/ }).click();
    await sees(page, '¥15.80'); // nothing can be ordered before the price is there
    await press(page, '确定');
  };
  let isPaid = false;
  await page.route('**/crm/query', async (route, request) => {
    if (isPaid || !request.postData()?.includes('balance-pay')) return route.fallback();
    isPaid = true;
    await route.fetch(); // and the app never gets the answer
  });
  await buy();
  await expect.poll(taken).toBe(191_480);
  await buy();
  for (const answer of ['取消', '继续支付']) {
    await sees(page, '上一笔订单已支付 仍要支付吗？');
    expect(await taken()).toBe(191_480);
    await press(page, answer);
    if (answer === '取消') await press(page, '确定');
  }
  await sees(page, '硬件订单');
  expect(await taken()).toBe(2 * 191_480);
});
