import { isInMonth } from '../../core/calendar.ts';
import { id, month, number, oneOf, read, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { checkPermission, staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { school } from '../../school/school.ts';
import { findCard } from './cards.ts';
import { withdraw } from './transactions.ts';
import { wallet } from './wallet.ts';

export const moneyRoutes = [
  staffRoute('get', '/v1/base/account/balance', ({ world }) => {
    const { balance, withdrawals } = wallet(world);
    const frozenMoney = withdrawals.reduce((sum, { status, amount }) => sum + (isInProgress(status) ? amount : 0), 0);
    return { balance, totalAmount: balance + frozenMoney, frozenMoney };
  }),

  staffRoute('get', '/v1/base/account/balance/records', ({ world, query }) => {
    const filters = read(query, { month: month('月份'), type: oneOf('收支类型', [1, 2]) });
    const found = wallet(world).entries.filter(
      ({ isIncome, time }) => isIncome === (filters.type === 1) && isInMonth(time, filters.month),
    );
    return pageOf(found, query);
  }),

  staffRoute('post', '/v1/base/account/withdraw', (call) => {
    checkPermission(call, 'wallet', '提现');
    const { world, body } = call;
    const form = read(body, { amount: number('提现金额', 1), invoiceType: id('开票类型'), bankId: id('银行卡') });
    if (form.amount > wallet(world).balance) refuse(400, '提现金额超过可用余额');
    const card = findCard(world, form.bankId);
    if ((form.invoiceType === 3) !== (card.type === 1)) refuse(400, '开票类型与到账账户不符');
    const { tradeNo } = withdraw(wallet(world), { ...form, card }, world.now().unix());
    return { tradeNo };
  }),

  staffRoute('get', '/v1/base/account/withdraw/list', ({ world, query }) => {
    const filters = read(query, { month: month('月份') });
    return pageOf(
      wallet(world).withdrawals.filter(({ createTime }) => isInMonth(createTime, filters.month)),
      query,
    );
  }),

  staffRoute('get', '/v1/base/account/withdraw/:tradeNo', ({ world, params }) => ({
    ...findWithdrawal(world, params.tradeNo),
    instName: school(world).name,
  })),

  staffRoute('patch', '/v1/base/account/withdraw/attach/:tradeNo', ({ world, params, body }) => {
    const withdrawal = findWithdrawal(world, params.tradeNo);
    if (withdrawal.attachments) refuse(400, '附件已保存，不可更改');
    withdrawal.attachments = read(body, { attachments: text('附件', 20_000) }).attachments;
  }),
];

/** Whether a withdrawal is still in progress: its money is frozen. */
const isInProgress = (status: number) => [0, 1, 4, 5].includes(status);

const findWithdrawal = (world: World, tradeNo: string) =>
  wallet(world).withdrawals.find((one) => one.tradeNo === tradeNo) ?? refuse(404, '该提现单不存在');
