import { moment } from '../../core/calendar.ts';
import type { World } from '../../core/world.ts';
import { createOrder, type Order, type SeedOrder } from '../../school/orders.ts';
import type { BankCard, Entry, Wallet, Withdrawal } from './records.ts';

/** Changes the balance and adds an entry for it. */
export function addWalletEntry(wallet: Wallet, entry: Omit<Entry, 'time' | 'balance'>, time: number) {
  wallet.balance += entry.isIncome ? entry.amount : -entry.amount;
  wallet.entries.unshift({ ...entry, time, balance: wallet.balance });
}

/** Creates an order that adds money to the wallet once it is paid. */
export const topUp = (
  world: World,
  wallet: Wallet,
  request: Pick<Order, 'amount' | 'payMethod' | 'payProofUrl'>,
  seed?: SeedOrder,
): Order => {
  const onPaid = (time: number) => addWalletEntry(wallet, { type: 9, isIncome: true, amount: request.amount }, time);
  return createOrder(world, { kind: 'topUp', ...request, onPaid }, seed);
};

type Request = { amount: number; invoiceType: number; card: BankCard };

export function withdraw(wallet: Wallet, { amount, invoiceType, card }: Request, createTime: number): Withdrawal {
  const { type, userName, bankName, mobile, idCard } = card;
  const withdrawal = {
    tradeNo: `TX${moment(createTime).format('YYYYMMDD')}${String(wallet.nextId()).padStart(6, '0')}`,
    amount,
    payable_money: amount,
    // Without an invoice, the tax is deducted.
    arrivalAmount: invoiceType === 3 ? Math.round(amount * 0.94) : amount,
    status: 0,
    remark: '',
    createTime,
    invoiceType,
    bankInfo: { type, userName, bankName, bankNo: card.interBankNo, cardNo: card.bankNo, mobile, idCard },
    attachments: '',
  };
  wallet.withdrawals.unshift(withdrawal);
  addWalletEntry(wallet, { type: 1, isIncome: false, amount }, createTime);
  return withdrawal;
}

/** Sets the status of a withdrawal. If it has failed, its money goes back to the wallet. */
export function decide(wallet: Wallet, withdrawal: Withdrawal, status: number, time: number, remark = '') {
  Object.assign(withdrawal, { status, remark });
  if (status === 3 || status === -1)
    addWalletEntry(wallet, { type: 1, isIncome: true, amount: withdrawal.amount }, time);
}
