import type { Page } from '@playwright/test';
import type { BankCard } from '../src/screens/wallet/requests/bankCards';
import { photo, pick } from './files';
import { expect, test } from './preview';
import { button, chooseOption, press, sees, tap, visitOtherPage, waitForNoToast } from './userActions';
import { amountField, balanceOf, fillCard, startWithdrawal, yuan } from './wallet';

const chooseCard = async (page: Page, card: string) => {
  await tap(page, '到账方式');
  await chooseOption(page, card);
};

test('the principal binds a card, withdraws money to it and uploads the papers, and the director sees the same records', async ({
  page,
  world,
  context,
}) => {
  await world.time('2026-11-30 10:00');
  await world.open({ as: 'principal', open: 'WalletStack' });
  const before = await balanceOf(world);

  await test.step('the principal binds a card', async () => {
    // The card is there, although the answer was lost: it isn't added twice, not even on a newly opened form.
    await press(page, '银行卡管理');
    const fillOwn = async () => {
      await press(page, '添加银行卡');
      await page.getByRole('menuitem', { name: '个人账户' }).click();
      await fillCard(page, {
        请输入账户名: '王园长',
        请输入开户行名称: '中国建设银行杭州分行',
        请输入支行行号: '105331000012',
        请输入卡号: '6217001540009876',
        请输入手机号: '13800000002',
        请输入身份证号码: '330106197001010022',
      });
    };
    await fillOwn();
    await world.faults({ method: 'POST', path: '*/account/bank', lose: true, times: 1 });
    await press(page, '确认提交');
    await sees(page, '网络中断，可能已提交成功');
    await waitForNoToast(page);
    await press(page, '返回');
    await press(page, '离开');
    await fillOwn();
    await press(page, '确认提交');
    await sees(page, '提交成功');
    await expect(page.getByText('*****9876')).toHaveCount(1);
    expect(await world.requests('/account/bank', 'POST')).toHaveLength(1);
    await press(page, '返回');
  });

  await test.step('she withdraws money to this card', async () => {
    await startWithdrawal(page);
    await chooseCard(page, '中国建设银行杭州分行(9876)');
    // The card stays chosen when the page is loaded again.
    await press(page, '帮助说明');
    await press(page, '返回');
    await visitOtherPage(page);
    await sees(page, '中国建设银行杭州分行(9876)');
    await amountField(page).fill(yuan((before.balance ?? 0) + 1));
    await sees(page, '输入金额超过可用余额');
    await expect(button(page, '提现')).toBeDisabled();
    await amountField(page).fill(yuan(before.balance ?? 0));
    await expect(button(page, '提现')).toBeEnabled();
    await amountField(page).fill('0100');
    await expect(amountField(page)).toHaveValue('100');
    await button(page, '提现').dblclick();
    await sees(page, '提现申请成功');
    await sees(page, '94.00'); // after tax
    await waitForNoToast(page);
  });

  await test.step('she uploads the papers for the withdrawal', async () => {
    await press(page, '保存');
    await sees(page, '请上传提现单');
    await waitForNoToast(page);
    await pick(page, () => press(page, '上传提现单'), photo(300, 400));
    await press(page, '查看提现单1'); // opens it: the badge that deletes it covers only a corner
    await sees(page, '1 / 1');
    await press(page, '返回');
    await expect(button(page, '删除提现单1')).toBeVisible();
    await press(page, '返回');
    await press(page, '继续填写');
    await press(page, '保存');
    await sees(page, '请上传委托书');
    await waitForNoToast(page);
    await pick(page, () => press(page, '上传委托书'), photo(300, 400));
    await expect(button(page, '查看委托书1')).toBeVisible();
    await press(page, '保存');
    await sees(page, '保存成功');
    await expect(button(page, '保存')).toHaveCount(0);
    await expect(button(page, '删除委托书1')).toHaveCount(0);
  });

  await test.step('the form is empty for the next withdrawal, which gets the same letter again', async () => {
    await press(page, '返回');
    await expect(amountField(page)).toHaveValue('');
    await sees(page, `可提现金额¥${yuan((before.balance ?? 0) - 10_000)}`);
    await amountField(page).fill('50');
    await press(page, '提现');
    await expect(button(page, '查看委托书1')).toBeVisible(); // the letter of the last withdrawal
    await press(page, '返回');
    expect(await world.requests('/account/withdraw', 'POST')).toHaveLength(2);
    await press(page, '返回');
    await sees(page, `可用余额 ¥ ${yuan((before.balance ?? 0) - 15_000)}`);
  });

  await test.step('she unbinds the card', async () => {
    await press(page, '银行卡管理');
    await tap(page, '*****9876');
    await press(page, '更多');
    await page.getByRole('menuitem', { name: '解绑' }).click();
    await press(page, '确认');
    await sees(page, '解绑成功');
    await expect(page.getByText('*****9876')).toHaveCount(0);
  });

  await test.step('the director sees the same balance and records', async () => {
    const colleague = await world.open({ as: 'director', open: 'WalletStack' }, await context.newPage());
    await sees(colleague, `¥${yuan(before.totalAmount ?? 0)}`);
    await press(colleague, '支出');
    await sees(colleague, `钱包余额：${yuan((before.balance ?? 0) - 15_000)}`);
    await press(colleague, '返回');
    await press(colleague, '提现记录');
    await sees(colleague, '-100.00');
    await tap(colleague, '已驳回');
    await sees(colleague, '提现单上的签名与收款人不一致，请附上收款委托书后重新申请。');
    await press(colleague, /审核未通过说明/);
    await sees(colleague, '驳回原因已复制');
    const slip = colleague.waitForEvent('download');
    await press(colleague, '下载提现单');
    expect((await slip).suggestedFilename()).toBe('提现单TX9.pdf');
  });
});

test('a corrected bank card stays the same card', async ({ page, world }) => {
  const bankCards = async () =>
    (await world.as('principal').get<{ data: BankCard[] }>('/v1/base/account/bank/list')).data;
  const [card, ...others] = await bankCards();
  await world.open({ as: 'principal', open: `WalletStack?initialRoute=BankDetailScreen&id=${card?.bankId}` });
  await press(page, '更多');
  await page.getByRole('menuitem', { name: '编辑' }).click();
  await fillCard(page, { 请输入开户行名称: '中国银行' });
  await press(page, '确认提交');
  await expect.poll(bankCards).toEqual([{ ...card, bankName: '中国银行' }, ...others]);
});

test('a withdrawal with an invoice goes to a corporate card that is added from the form', async ({ page, world }) => {
  await world.faults({ path: '*/appConfig.json', status: 404, times: 1 }); // the invoice types are loaded again when needed
  await world.open({ as: 'principal', open: 'WalletStack' });
  await startWithdrawal(page);
  await sees(page, '招商银行(1234)');
  await amountField(page).fill('19.99');
  await tap(page, '开票类型');
  await chooseOption(page, '增值税普通发票');
  await sees(page, '中国工商银行(5678)');
  await expect(page.getByText('缴税规则:')).toHaveCount(0);

  await tap(page, '到账方式');
  await press(page, '添加新卡提现');
  await sees(page, '对公账户');
  await fillCard(page, {
    请输入账户名: '阳光幼儿园',
    请输入开户行名称: '交通银行',
    请输入支行行号: '301331000016',
    请输入卡号: '3310660100181234',
  });
  await press(page, '确认提交');
  await sees(page, '交通银行(1234)');

  // A colleague deletes the chosen card: no other card is chosen by itself.
  const { data: cards } = await world.as('principal').get<{ data: BankCard[] }>('/v1/base/account/bank/list');
  await world
    .as('principal')
    .delete(`/v1/base/account/bank/${cards.find(({ bankName }) => bankName === '交通银行')?.bankId}`);
  await press(page, '提现');
  await sees(page, '内容已被修改，请核对后再操作');
  await sees(page, '请选择银行卡');
  await waitForNoToast(page);
  await chooseCard(page, '中国工商银行(5678)');

  // After a lost answer the withdrawal may have been made: the next one needs a confirmation.
  await world.faults({ method: 'POST', path: '*/account/withdraw', lose: true, times: 1 });
  await press(page, '提现');
  await sees(page, '网络中断，可能已提交成功');
  await press(page, '返回');
  await startWithdrawal(page);
  await amountField(page).fill('19.99');
  await press(page, '提现');
  await sees(page, '上次提交可能已经成功，仍要再次提交吗？');
  await press(page, '取消');
  await press(page, '返回');
  await press(page, '提现记录');
  await page.getByText('-19.99').click();
  await sees(page, '1202020000005678');
  await expect(button(page, '上传发票')).toBeVisible();
  await expect(button(page, '上传委托书')).toHaveCount(0);
  const sent = await world.requests('/account/withdraw', 'POST');
  expect(sent.map(({ body }) => body)).toEqual([expect.objectContaining({ amount: 1999 })]);
});

test('papers that one person saved for a withdrawal aren’t overwritten by another person', async ({ page, world }) => {
  const [card] = (await world.as('principal').get<{ data: { bankId: number }[] }>('/v1/base/account/bank/list')).data;
  const { tradeNo } = await world.as('principal').post<object, { tradeNo: string }>('/v1/base/account/withdraw', {
    amount: 1000,
    invoiceType: 3,
    bankId: card?.bankId,
  });
  const open = `WalletStack?initialRoute=LogDetailScreen&tradeNo=${tradeNo}`;
  await world.open({ as: 'principal', open });
  for (const name of ['上传提现单', '上传委托书']) await pick(page, () => press(page, name), photo(300, 400));
  await expect(button(page, '查看委托书1')).toBeVisible();

  const attachments = JSON.stringify({ withdrawal: ['https://a.example/1.jpg'], bill: [], entrustedLetter: [] });
  await world.as('director').patch(`/v1/base/account/withdraw/attach/${tradeNo}`, { tradeNo, attachments });
  await press(page, '保存');
  await sees(page, '内容已被修改，请核对后再操作');
  await expect(button(page, '保存')).toHaveCount(0);
  await expect(button(page, '查看委托书1')).toHaveCount(0);
  expect(await world.requests(`/attach/${tradeNo}`, 'PATCH')).toHaveLength(0);

  // The principal's next withdrawal has the same letter. On the same phone, a colleague's doesn't.
  const next = 'WalletStack?initialRoute=LogDetailScreen&tradeNo=TX5';
  await world.open({ as: 'principal', open: next });
  await expect(button(page, '查看委托书1')).toBeVisible();
  await world.open({ as: 'director', open: next });
  await expect(button(page, '上传委托书')).toBeVisible();
  await expect(button(page, '查看委托书1')).toHaveCount(0);
});

test('a balance that fails to load isn’t shown as 0, and a withdrawal that gets no number leads to the list of withdrawals', async ({
  page,
  world,
}) => {
  await world.faults({ path: '*/account/balance', status: 500 });
  await world.open({ as: 'principal', open: 'WalletStack' });
  await sees(page, '可用余额 ¥ --');
  await startWithdrawal(page);
  await sees(page, '可提现金额¥--');
  await expect(page.getByRole('button', { name: /^到账方式 .*1234/ })).toBeVisible();
  await world.faults({ method: 'POST', path: '*/account/withdraw', body: {}, times: 1 });
  await amountField(page).fill('10');
  await press(page, '提现');
  await sees(page, '提现记录');
  await press(page, '返回');
  await expect(amountField(page)).toHaveValue('');
  await press(page, '返回');
  await expect(page.getByText('可用余额 ¥ --')).toHaveCount(0);
});
