export type BankCard = {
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

/**
 * Money in or out, in fen. `type` tells the reason: 1 withdrawal, 2 parents' video service, 3 any purchase, 4 membership,
 * 7 cameras, 8 devices, 9 top-up.
 */
export type Entry = { type: number; isIncome: boolean; time: number; amount: number; balance: number };

export type Withdrawal = {
  tradeNo: string;
  amount: number;
  payable_money: number;
  /** What is paid out after tax. */
  arrivalAmount: number;
  /** 0 and 1 waiting for review, 4 waiting for payment, 5 being paid, 2 paid, 3 rejected, -1 returned by the bank. */
  status: number;
  /** Why it was rejected. */
  remark: string;
  createTime: number;
  invoiceType: number;
  /** A copy of the card at that time. Here `bankNo` is the branch's number and `cardNo` the card's. */
  bankInfo: Pick<BankCard, 'type' | 'userName' | 'bankName' | 'bankNo' | 'mobile' | 'idCard'> & { cardNo: string };
  /** Three lists of pictures, as JSON text. */
  attachments: string;
};

/** The school's money. Entries and withdrawals are kept newest first. */
export type Wallet = {
  /** The money that can be spent. A withdrawal takes its amount at once. */
  balance: number;
  cards: BankCard[];
  entries: Entry[];
  withdrawals: Withdrawal[];
  nextId(): number;
};
