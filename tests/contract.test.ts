import type { Page } from '@playwright/test';
import { expect, test } from './preview';
import {
  button,
  holdRequests,
  press,
  pressBackKey,
  sees,
  signAndSave,
  tap,
  waitForNoToast,
  webPage,
} from './userActions';

/** Presses "立即签署" and signs on the signature pad. */
async function signByHand(page: Page) {
  await press(page, '立即签署');
  await press(page, '确定');
  await signAndSave(page);
}

test('the principal signs the contract for a camera package by hand, copies the link to its PDF and downloads it', async ({
  page,
  world,
  context,
}) => {
  await world.time('2026-11-30 10:00');
  await world.open({ as: 'principal', open: 'ContractStack' });
  await expect(page.getByText('即将到期')).toHaveCount(1);
  await expect(page.getByText('已到期')).toHaveCount(1);

  await test.step("a contract can't be signed before it has loaded", async () => {
    await world.faults({ path: '*/contract/simple', status: 500, body: { message: '合同数据读取失败' } });
    await press(page, '签署合同');
    await sees(page, '合同数据读取失败');
    await expect(button(page, '立即签署')).toHaveCount(0);
    await world.faults();
    await waitForNoToast(page);
    await press(page, '点击重试');
    await expect(webPage(page).getByText('人民币：2000.00（大写：贰仟元整）')).toBeVisible();
  });

  await test.step("if the signed file can't be saved, an error is shown and the contract stays unsigned", async () => {
    await world.faults({
      path: '*/contract/upload',
      status: 500,
      body: { message: '合同保存失败' },
      delay: 1500,
      times: 1,
    });
    await signByHand(page);
    await sees(page, '请稍后正在更新');
    await sees(page, '合同保存失败');
    await waitForNoToast(page);
  });

  const colleague = await world.open({ as: 'director', open: 'ContractStack' }, await context.newPage());
  await press(colleague, '签署合同');
  await expect(button(colleague, '立即签署')).toBeVisible();

  await test.step('the contract is signed even if the response to saving it is lost', async () => {
    await page.bringToFront();
    await world.faults({ path: '*/contract/upload', lose: true, times: 1 });
    await signByHand(page);
    await expect(button(page, '导出PDF')).toBeVisible();
    await expect(button(page, '立即签署')).toHaveCount(0);
  });

  await test.step('the principal copies the link to the PDF, and downloads it', async () => {
    const [, recorded] = await world.requests('/contract/upload', 'PUT');
    expect(recorded?.body).toEqual({ orderId: 9011, contractId: 11, url: expect.stringMatching(/\.pdf$/) });
    await press(page, '返回');
    await expect(button(page, '签署合同')).toHaveCount(0);
    await button(page, '查看合同').first().click();
    await waitForNoToast(page);
    await page.getByText('复制合同地址').click();
    await sees(page, '复制成功');
    const copied = await page.evaluate(() => navigator.clipboard.readText());
    expect(recorded?.body).toMatchObject({ url: copied });
    const file = page.waitForEvent('download');
    await press(page, '导出合同');
    expect((await file).suggestedFilename()).toMatch(/\.pdf$/);
  });

  await test.step('a colleague who signs the same contract is told that it is signed already, and sees it', async () => {
    await colleague.bringToFront();
    await signByHand(colleague);
    await sees(colleague, '该合同已签署，请勿重复签署');
    await expect(button(colleague, '导出PDF')).toBeVisible();
    await expect(button(colleague, '立即签署')).toHaveCount(0);
    await press(colleague, '返回');
    await expect(button(colleague, '签署合同')).toHaveCount(0);
  });
});

test('the principal signs the contract for devices after verifying her identity, and every page shows it as signed', async ({
  page,
  world,
}) => {
  await world.time('2026-11-30 10:00');

  await test.step('the principal chooses to sign with a verified identity', async () => {
    await world.open({ as: 'principal', open: 'ContractStack' });
    await page.getByRole('tab', { name: '购销合同' }).click();
    await press(page, '签署合同');
    await expect(webPage(page).getByText('叁仟零陆拾元整').first()).toBeVisible();
    await press(page, '立即签署');
    await tap(page, '电子合同签署(实名认证)');
  });

  await test.step("she sees an error if her verification can't be loaded, and can't sign while she isn't verified", async () => {
    await world.faults({ path: '*/contract/auth', status: 500, body: { message: '认证服务繁忙' } });
    await press(page, '确定');
    await page.getByRole('radio', { name: '学校' }).click();
    await sees(page, '认证服务繁忙');
    await waitForNoToast(page);
    await press(page, '点击进入实名认证');
    await sees(page, '认证服务繁忙');
    await world.faults();
    await waitForNoToast(page);
    await press(page, '立即签署合同');
    await sees(page, '请先完成实名认证');
  });

  await test.step('she verifies her identity', async () => {
    const releaseAuth = await holdRequests(page, '**/contract/auth*');
    await page.getByRole('radio', { name: '个人' }).click();
    await press(page, '点击进入实名认证'); // while its address is still loading
    releaseAuth();
    await webPage(page).getByRole('button', { name: '完成认证' }).click();
    await expect(webPage(page).getByText('认证已完成')).toBeVisible();
    // The platform knows the result only a moment after the user has come back.
    const countAuthRequests = async () => (await world.requests('/contract/auth')).length;
    const before = await countAuthRequests();
    await world.faults({ path: '*/contract/auth', body: { url: '', isAuth: false }, times: 1 });
    await press(page, '返回');
    await expect.poll(countAuthRequests).toBe(before + 1);
    await press(page, '立即签署合同');
    await expect(button(page, /^预览完成/)).toBeVisible();
    await pressBackKey(page);
    await sees(page, '您已实名');
  });

  await test.step("her own verification doesn't count for the school", async () => {
    await page.getByRole('radio', { name: '学校' }).click();
    await expect(button(page, '点击进入实名认证')).toBeVisible();
    await page.getByRole('radio', { name: '个人' }).click();
    await sees(page, '您已实名');
  });

  await test.step('she reads the contract, and signs it', async () => {
    await press(page, '立即签署合同');
    await expect(button(page, '预览完成立即签署(8s)')).toBeDisabled();
    await page
      .getByTestId('outside')
      .last()
      .click({ position: { x: 5, y: 5 } });
    await expect(button(page, /^预览完成/)).toHaveCount(0);
    await page.clock.install(); // skips the countdown
    await press(page, '立即签署合同');
    await expect(button(page, /^预览完成立即签署\([78]s\)$/)).toBeDisabled();
    await page.clock.runFor(10_000);
    await expect(webPage(page).getByText('第七条')).toBeVisible();
    await press(page, '预览完成立即签署');
    await webPage(page).getByRole('button', { name: '确认签署' }).click();
    await expect(webPage(page).getByText('合同已签署')).toBeVisible();
  });

  await test.step('every page shows the contract as signed', async () => {
    await press(page, '返回');
    await sees(page, '您已签署合同');
    await press(page, '返回');
    await expect(button(page, '导出PDF')).toBeVisible();
    await expect(button(page, '立即签署')).toHaveCount(0);
    await press(page, '返回');
    await expect(button(page, '签署合同')).toHaveCount(0);
  });
});
