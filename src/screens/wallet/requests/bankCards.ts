import { listOf, nonEmpty, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

export type BankCard = {
  /** "" for a new card. */
  bankId: Id;
  /** See `accountTypes`. */
  type: number;
  userName: string;
  bankName: string;
  interBankNo: string;
  bankNo: string;
  mobile: string;
  idCard: string;
};

/** The platform may not know a card's bank. */
const named = (card: BankCard): BankCard => ({ ...card, bankName: card.bankName ?? '' });

/** Adds a card, or changes the one of that `bankId`; `code` came by SMS. */
export const addBank = (data: BankCard & { code: string }) =>
  requestClient({ url: eduUrl`/v1/base/account/bank`, method: 'post', data });

export const delBank = (params: { bankId: Id }) =>
  requestClient({ url: eduUrl`/v1/base/account/bank/${params.bankId}`, method: 'delete', params });

export const getBankDetail = question(
  ({ bankId }: { bankId: Id }) => ({ url: eduUrl`/v1/base/account/bank/${bankId}`, method: 'get' }),
  (card: BankCard) => nonEmpty(card) && named(card),
);

export const getBankList = question(
  () => ({ url: eduUrl`/v1/base/account/bank/list`, method: 'get' }),
  (cards: { data?: BankCard[] | null }) => listOf(cards).map(named),
);
