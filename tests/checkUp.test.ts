import { expect, test } from './preview';
import { press, pressBackKey, sees, webPage } from './userActions';

test("a teacher's check-up page starts the temperature gun, opens the medicine page and can be closed", async ({
  page,
  world,
}) => {
  await world.open({ as: 'teacher', open: 'CheckUpStack' });
  const pressInPage = (name: string) => webPage(page).getByRole('button', { name }).click();
  await pressInPage('统计');
  expect(await world.hostCalls('startScanTemperatureGun')).toHaveLength(1);
  await pressInPage('今日服药');
  await expect(page.getByRole('tab', { name: /^待服药/ })).toBeVisible();
  await pressBackKey(page);
  await expect(page.getByRole('tab')).toHaveCount(0);
  await pressInPage('返回');
  await expect(page.locator('iframe')).toHaveCount(0);
  const events = await world.hostCalls('sendSensorsAnalytics');
  expect(events.map(({ args }) => args[0]).join()).toContain('"examine_pagename":"晨午检统计"');
});

test("parents see their child's check-up record, also after a retry", async ({ page, world }) => {
  const link = 'CheckUpStack?initialRoute=IndexScreen&type=2';
  await world.open({ as: 'parent', open: link });
  await expect(webPage(page).getByText('李沐辰的晨午检')).toBeVisible();
  expect(await world.hostCalls('startScanTemperatureGun')).toHaveLength(0);

  await world.faults({ path: '*/binds', status: 403, body: { message: '暂时无法查询' }, times: 1 });
  await world.open({ as: 'parent', open: link });
  await sees(page, '暂时无法查询');
  await press(page, '点击重试');
  await expect(webPage(page).getByText('李沐辰的晨午检')).toBeVisible();
});

test('a school without a check-up station is told so', async ({ page, world }) => {
  await world.open({ as: 'teacher', scene: 'empty', open: 'CheckUpStack' });
  await expect(webPage(page).getByText('晨午检服务尚未开通')).toBeVisible();
  await press(page, '返回');
  await expect(page.locator('iframe')).toHaveCount(0);
  expect(await world.hostCalls('startScanTemperatureGun')).toHaveLength(0);
});
