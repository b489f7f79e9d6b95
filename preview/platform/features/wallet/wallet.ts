import { moment } from '../../core/calendar.ts';
import { counter } from '../../core/counter.ts';
import { randomFrom } from '../../core/random.ts';
import { perWorld, type World } from '../../core/world.ts';
import { createOrder, type Order, type OrderPast, payOrder } from '../../school/orders.ts';

type BankCard = {
  bankId: number;
  /** 1 a personal account, 2 a corporate one. */
  type: number;
  userName: string;
  bankName: string;
  interBankNo: string;
  bankNo: string;
  mobile: string;
  idCard: string;
};

/** Money in or out, in fen. `type` says for what: 1 withdrawal, 2 video-service fee, 4 membership, 8 devices, 9 top-up. */
type Entry = { type: number; isIncome: boolean; time: number; amount: number; balance: number };

type Withdrawal = {
  tradeNo: string;
  amount: number;
  payable_money: number;
  /** What is paid out after tax. */
  arrivalAmount: number;
  /** 0 awaits review, 2 settled. */
  status: number;
  createTime: number;
  invoiceType: number;
  bankInfo: BankCard;
  /** The JSON text of three lists of pictures. */
  attachments: string;
};

/** The school's money. Entries and withdrawals are kept newest first. */
type Wallet = {
  balance: number;
  cards: BankCard[];
  entries: Entry[];
  withdrawals: Withdrawal[];
  nextId(): number;
};

export const wallet = perWorld((world): Wallet => {
  const made: Wallet = { balance: 0, cards: [], entries: [], withdrawals: [], nextId: counter(101) };
  if (world.scene === 'empty') return made;

  const person = { userName: '林慧敏', mobile: '13800000001', idCard: '330106198503070024', bankName: '招商银行' };
  const school = { userName: '阳光幼儿园', mobile: '', idCard: '', bankName: '中国工商银行' };
  const bankInfo = {
    bankId: 1,
    type: 1,
    ...person,
    interBankNo: '308331012345',
    bankNo: '6214830000001234',
  };
  made.cards = [bankInfo, { bankId: 2, type: 2, ...school, interBankNo: '102331000018', bankNo: '1202020000005678' }];

  const random = randomFrom('wallet');
  for (let day = 75; day > 0; day--) {
    const time = world.now().subtract(day, 'day').hour(random.between(8, 18)).minute(random.below(60)).unix();
    if (day === 75 || day === 10)
      payOrder(
        world,
        topUp(world, made, { amount: 1_000_000, payMethod: 1 }, { orderId: 1900 + day, createTime: time }).orderNo,
        time,
      );
    else if (day === 20) withdraw(made, { amount: 100_000, invoiceType: 3, bankInfo }, time).status = 2;
    else if (random.chance(0.1))
      bookEntry(made, { type: 8, isIncome: false, amount: random.between(5, 30) * 1000 }, time);
    else bookEntry(made, { type: random.pick([2, 4]), isIncome: true, amount: random.between(20, 900) * 100 }, time);
  }
  return made;
});

/** Moves money and writes it down. */
function bookEntry(wallet: Wallet, entry: Omit<Entry, 'time' | 'balance'>, time: number) {
  wallet.balance += entry.isIncome ? entry.amount : -entry.amount;
  wallet.entries.unshift({ ...entry, time, balance: wallet.balance });
}

/** An order that fills the wallet once it is paid. */
export const topUp = (
  world: World,
  wallet: Wallet,
  request: Pick<Order, 'amount' | 'payMethod' | 'payProofUrl'>,
  past?: OrderPast,
): Order => {
  const onPaid = (time: number) => bookEntry(wallet, { type: 9, isIncome: true, amount: request.amount }, time);
  return createOrder(world, { kind: 'topUp', ...request, onPaid }, past);
};

export function withdraw(
  wallet: Wallet,
  request: Pick<Withdrawal, 'amount' | 'invoiceType' | 'bankInfo'>,
  createTime: number,
): Withdrawal {
  const withdrawal = {
    ...request,
    tradeNo: `TX${moment(createTime).format('YYYYMMDD')}${String(wallet.nextId()).padStart(6, '0')}`,
    payable_money: request.amount,
    // Without an invoice the tax is held back.
    arrivalAmount: request.invoiceType === 3 ? Math.round(request.amount * 0.94) : request.amount,
    status: 0,
    createTime,
    attachments: '',
  };
  wallet.withdrawals.unshift(withdrawal);
  bookEntry(wallet, { type: 1, isIncome: false, amount: request.amount }, createTime);
  return withdrawal;
}
