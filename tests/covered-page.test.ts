import { expect, test } from './preview';
import { press, pressBackKey, sees, tap } from './userActions';

test('an animation that was running when another page opened has finished when the user comes back', async ({
  page,
  world,
}) => {
  await page.clock.install();
  await world.open({ as: 'principal', open: 'WorkflowStack?initialRoute=ApprovalManageScreen' });
  await tap(page, '业务流程');
  const process = page.getByRole('button', { name: /^补卡申请/ });
  await expect(process).toBeVisible(); // waits until it is loaded: from then on it shows at once
  await tap(page, '自定义审批');
  await page.clock.pauseAt(Date.now() + 60_000);

  await tap(page, '业务流程');
  await page.clock.runFor(90);
  await process.click();
  await expect(process).toBeHidden();
  await page.waitForTimeout(300); // a browser measures with its next frame
  await page.clock.resume();
  await pressBackKey(page);
  const chosen = await page.getByRole('radio', { name: '业务流程' }).boundingBox();
  const knob = page.getByRole('radiogroup').locator('> :not([role])');
  await expect.poll(async () => (await knob.boundingBox())?.x).toBe(chosen?.x);
});

test('after a visit to another page, the other tabs keep their scroll positions', async ({ page, world }) => {
  await world.open({ as: 'principal', open: 'NoticeStack', scene: 'large' });
  const tab = (name: string) => page.getByRole('tab', { name }).click();
  const lower = page.getByRole('button', { name: /幼儿园开放日回顾/ });
  await page.getByRole('button', { name: /本周五提前离园的通知/ }).hover();
  await expect(lower).not.toBeInViewport();
  await page.mouse.wheel(0, 600);
  await expect(lower).toBeInViewport();

  await tab('园所通知');
  await press(page, /小一班家长会通知/);
  await sees(page, '通知详情');
  await pressBackKey(page);
  await tab('我发布的');
  await expect(lower).toBeInViewport();
});
