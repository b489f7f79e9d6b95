import { endPaying } from './memberPurchase';
import { expect, test, type World } from './preview';
import { button, press, sees, tap } from './userActions';

const orders = (world: World) => world.asked('/babyline/create', 'POST');

test('a mother buys the video for two relatives, and pays after all where the order waits; the school finds it', async ({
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
  await press(page, '立即支付开通');
  const order = await endPaying(page, '取消');
  await sees(page, '支付失败');
  expect((await orders(world))[0]?.body).toEqual({ packageId: 22, payMethod: 1, openUser: [516, 517], chargeType: 2 });

  // It is the same order, with what is left of its half hour.
  await world.time('2026-11-30 18:20');
  await sees(page, /^支付剩余时间：(10:00|09:\d\d)$/);
  await press(page, '立即付款');
  expect(await endPaying(page, '支付后到账较慢')).toBe(order);
  // The host's word holds: nobody is asked to pay it again until the platform knows.
  await sees(page, '已支付');
  await expect(button(page, '立即付款')).toHaveCount(0);
  await expect(page.getByText('支付时间：')).toBeVisible();
  await sees(page, '生效时间：2026-11-30 至 2027-11-30');
  expect(await orders(world)).toHaveLength(1);
  expect(await world.asked('/point/tasks', 'POST')).toHaveLength(1);
  expect(await world.hostCalls('publishEvent')).toHaveLength(1);

  const school = await world.open(
    { as: 'principal', open: 'TavrelStack?initialRoute=OrderListScreen' },
    await context.newPage(),
  );
  await school.getByPlaceholder('请输入订单编号').fill(order);
  await expect(school.getByText('宝贝在线视频服务费')).toHaveCount(1);
  await press(school, '按订单');
  await school.getByRole('radio', { name: '按学生' }).click();
  await press(school, '确定');
  await school.getByPlaceholder('请输入学生姓名').fill('李沐');
  await tap(school, order);
  await sees(school, '李沐辰-小一班');
  await sees(school, '合计：￥268.00');
  await sees(school, '手续费(0.6%)');
});
