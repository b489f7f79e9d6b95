import { crop, photo, pick } from './files';
import { agree, payButton, startPaying } from './memberPurchase';
import { cashier, finishPayment } from './paying';
import { expect, test } from './preview';
import { button, host, press, sees, visitOtherPage, waitForNoToast, webPage } from './userActions';

test('a mother buys the membership at the second try, adds her own start-up picture, and cancels the automatic renewal', async ({
  page,
  world,
}) => {
  await world.open({ as: 'siblings', open: 'MemberStack?initialRoute=ParentIndexScreen' });
  await sees(page, '开通栖果会员，尊享8+特权');
  // The coupons are shown by themselves.
  await expect(page.getByRole('dialog', { name: '恭喜获得栖果会员限时特惠' })).toContainText('连续包月立减金');
  await press(page, '立即使用');

  await page.getByRole('radio', { name: '季卡' }).click();
  await page.getByRole('radio', { name: '微信' }).click();
  await expect(page.getByRole('radio', { name: '季卡' })).toBeChecked(); // and not the first package again
  await page.getByRole('radio', { name: '连续包月' }).click();
  await expect(payButton(page)).toHaveText('¥9.90立即开通（已省¥10.00）');
  await expect(page.getByText('每期自动续费19.90元,可随时取消;优惠仅限1次')).toBeVisible();
  await payButton(page).click();
  await press(page, '继续开通'); // also agrees to the terms
  await press(page, '确认开通');
  await finishPayment(page, '取消');
  await sees(page, '请留步，你将错过8大超值尊享特权');
  await press(page, '继续支付');
  await expect(payButton(page)).toHaveText('¥9.90立即开通（已省¥10.00）');
  await agree(page);
  await startPaying(page);
  await finishPayment(page, '确认支付');

  const { serviceEndDate } = await world.as('siblings').get<{ serviceEndDate: string }>('/app/v1/vip/info');
  await sees(page, `栖果会员·${serviceEndDate}到期`);
  await pick(page, () => press(page, '添加图片'), photo(900, 1400));
  await crop(page);
  await expect(button(page, '删除图片1')).toBeVisible();
  await expect
    .poll(async () => (await world.as('siblings').get<{ startUpImg: string }>('/app/v1/vip/info')).startUpImg)
    .toContain('http');

  await press(page, '管理自动续费');
  await press(page, '取消自动续费');
  await press(page, '确认');
  // The browser ignores a click on a frame that has just appeared.
  await expect(() => webPage(page).getByLabel('用不上这些特权').check()).toPass();
  await webPage(page).getByRole('button', { name: '提交并取消续费' }).click();
  await sees(page, '取消自动续费成功');
  await webPage(page).getByRole('button', { name: '返回' }).click();
  await sees(page, '当前未开通自动续费');
});

test('the automatic renewal is not shown as off while its state is unknown', async ({ page, world }) => {
  await world.faults({ path: '*/vip/info', status: 500 });
  await world.open({ as: 'parent', open: 'MemberStack?initialRoute=AutoRenewalScreen' });
  await expect(button(page, '点击重试')).toBeVisible();
  await world.faults({ path: '*/vip/info', status: 200, body: {} });
  await press(page, '点击重试');
  await expect(button(page, '点击重试')).toBeVisible();
  await expect(page.getByText('当前未开通自动续费')).toHaveCount(0);
  await world.faults();
  await press(page, '点击重试');
  await press(page, '取消自动续费');
  await press(page, '确认');
  await press(page, '直接跳过');
  await sees(page, '当前未开通自动续费');
  expect(await world.requests('/auto-renewal/unsign')).toHaveLength(1);
});

test('a member exports photos and gives the father a week of membership, which he then renews', async ({
  page,
  world,
  context,
}) => {
  await world.time('2026-11-30 18:00');
  const [classId, studentId] = [await world.id('小一班'), await world.id('李沐辰')];
  const media = [{ type: 1, url: '/production/photos/kite.jpg', studentIds: [studentId] }];
  await world.as('principal').post('/v1/moments', { classId, content: '放风筝', media });
  await world.open({ as: 'parent', open: 'MemberStack?initialRoute=MemberCenter' });
  await press(page, '一键导出');
  await sees(page, '您尚未录入宝贝人脸，无法识别宝贝照片导出');
  await press(page, '知道了');
  await world.as('parent').post('/v1/contact/faces', {
    ...{ studentId, relation: '学生本人', isStudentSelf: true },
    faceUrl: '/production/people/boy-3.png',
  });
  const reload = page.waitForResponse('**/vip/info');
  await visitOtherPage(page);
  await reload;
  await press(page, '一键导出');
  await expect(page.getByText(/目前已经识别到\d+张照片，是否确认导出？/)).toBeVisible();
  await press(page, '确定');
  await sees(page, '导出中');
  await world.time('2026-11-30 18:05');
  await press(page, '返回');
  await press(page, '导出记录');
  await waitForNoToast(page);
  await press(page, '复制链接');
  await sees(page, '下载链接已复制到剪贴板');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toContain('http');
  await press(page, '返回');

  expect(await world.requests('/vip/gift-cards')).not.toContainEqual(
    expect.objectContaining({ query: { collect: '1' } }),
  );
  await press(page, '待领取');
  await press(page, '去赠送');
  await page.getByRole('radio', { name: '李志远' }).click();
  await press(page, '确认');
  await sees(page, '已赠送');
  const { cards } = await world.as('parent').get<{ cards: { cardId: number }[] }>('/app/v1/vip/gift-cards');

  const link = `MemberStack?initialRoute=ReceiveCardScreen&cardId=${cards[0]?.cardId}`;
  const father = await world.open({ as: 'father', open: link }, await context.newPage());
  await sees(father, '王雨晴');
  await world.faults({ path: '*/gift-cards/collect', status: 500, times: 1 });
  await press(father, '开启会员卡');
  await sees(father, '系统错误，请稍后再试');
  await waitForNoToast(father);
  await expect(button(father, '查看会员特权')).toHaveCount(0);
  await press(father, '开启会员卡');
  await press(father, '查看会员特权');
  await sees(father, '会员续费，享 8+会员特权');
  await expect(payButton(father)).toContainText('立即续费');
  await agree(father);
  await startPaying(father);
  await finishPayment(father, '确认支付');
  await sees(father, '领取会员');
  await expect(cashier(father)).toHaveCount(0);
  const member = await world.as('father').get<{ vipLevel: number }>('/app/v1/vip/info');
  expect(member.vipLevel).toBe(2);
  await host(father, 'open', `rn://${link}`);
  await press(father, '开启会员卡');
  await sees(father, '您已领取过这张会员卡');
});
