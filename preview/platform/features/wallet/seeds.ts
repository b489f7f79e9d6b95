import { counter } from '../../core/counter.ts';
import { randomFrom } from '../../core/random.ts';
import type { World } from '../../core/world.ts';
import { payOrder } from '../../school/orders.ts';
import type { BankCard, Wallet } from './records.ts';
import { addWalletEntry, decide, topUp, withdraw } from './transactions.ts';

/** A wallet with the entries of the last 75 days. */
export function makeWallet(world: World): Wallet {
  const wallet: Wallet = { balance: 0, cards: [], entries: [], withdrawals: [], nextId: counter(101) };
  if (world.scene === 'empty') return wallet;
  wallet.cards = [{ ...personalCard }, { ...schoolCard }]; // copies: a corrected card must not change in other schools

  const random = randomFrom('wallet');
  for (let day = 75; day > 0; day--) {
    const time = world.now().subtract(day, 'day').hour(random.between(8, 18)).minute(random.below(60)).unix();
    if (random.chance(0.1))
      addWalletEntry(wallet, { type: 8, isIncome: false, amount: random.between(5, 30) * 1000 }, time);
    else
      addWalletEntry(
        wallet,
        { type: random.pick([2, 4]), isIncome: true, amount: random.between(20, 900) * 100 },
        time,
      );

    const [order, withdrawal] = [topUps[day], withdrawals[day]];
    if (order) addTopUp(world, wallet, order, { id: 1900 + day, time: time + 30 });
    if (withdrawal) addWithdrawal(world, wallet, withdrawal, { id: day, time: time + 60 });
  }
  return wallet;
}

type SeedTime = { id: number; time: number };

function addTopUp(world: World, wallet: Wallet, { isPaid, ...request }: PastTopUp, { id, time }: SeedTime) {
  const orderNo = `CZ${id}`;
  const payProofUrl = request.payMethod === 3 ? `[{"url":"${world.mediaUrl}/production/photos/receipt.jpg"}]` : '';
  topUp(world, wallet, { ...request, payProofUrl }, { orderId: id, orderNo, createTime: time });
  if (isPaid) payOrder(world, orderNo, time);
}

function addWithdrawal(world: World, wallet: Wallet, seed: PastWithdrawal, { id, time }: SeedTime) {
  const withdrawal = withdraw(wallet, seed, time);
  withdrawal.tradeNo = `TX${id}`;
  if (seed.status === 2 || seed.status === 3) withdrawal.attachments = picturesFor(world, seed.card);
  decide(wallet, withdrawal, seed.status, time + 3600, seed.remark);
}

const personalCard: BankCard = {
  bankId: 1,
  type: 1,
  userName: '林慧敏',
  bankName: '招商银行',
  interBankNo: '308331012345',
  bankNo: '6214830000001234',
  mobile: '13800000001',
  idCard: '330106198503070024',
};

const schoolCard: BankCard = {
  bankId: 2,
  type: 2,
  userName: '阳光幼儿园',
  bankName: '中国工商银行',
  interBankNo: '102331000018',
  bankNo: '1202020000005678',
  mobile: '',
  idCard: '',
};

type PastTopUp = { amount: number; payMethod: number; isPaid: boolean };

/** Top-ups by how many days ago they were made. */
const topUps: Record<number, PastTopUp> = {
  75: { amount: 1_000_000, payMethod: 1, isPaid: true },
  10: { amount: 1_000_000, payMethod: 1, isPaid: true },
  4: { amount: 200_000, payMethod: 2, isPaid: false },
  3: { amount: 500_000, payMethod: 3, isPaid: false },
};

type PastWithdrawal = { amount: number; invoiceType: number; card: BankCard; status: number; remark?: string };

/** A withdrawal in each state, by how many days ago it was requested. Its number ends with these days. */
const withdrawals: Record<number, PastWithdrawal> = {
  50: { amount: 200_000, invoiceType: 1, card: schoolCard, status: 2 },
  20: { amount: 100_000, invoiceType: 3, card: personalCard, status: 2 },
  9: {
    amount: 88_000,
    invoiceType: 3,
    card: personalCard,
    status: 3,
    remark: '提现单上的签名与收款人不一致，请附上收款委托书后重新申请。',
  },
  8: { amount: 60_000, invoiceType: 2, card: schoolCard, status: -1 },
  7: { amount: 50_000, invoiceType: 1, card: schoolCard, status: 5 },
  6: { amount: 45_000, invoiceType: 3, card: personalCard, status: 4 },
  5: { amount: 30_000, invoiceType: 3, card: personalCard, status: 1 },
};

const picturesFor = ({ mediaUrl }: World, { type }: BankCard) =>
  JSON.stringify({
    withdrawal: [`${mediaUrl}/production/photos/receipt.jpg`],
    bill: type === 2 ? [`${mediaUrl}/production/photos/page-facing-up.jpg`] : [],
    entrustedLetter: type === 1 ? [`${mediaUrl}/production/photos/scroll.jpg`] : [],
  });
