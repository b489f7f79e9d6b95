import { CORPORATE, PERSONAL } from '#/screens/wallet/accountTypes';
import type { BankCard } from '#/screens/wallet/requests/bankCards';
import { isMobile } from '#/utils/text';

/** `code` came by SMS. */
export type CardForm = Omit<BankCard, 'bankId' | 'type'> & { code: string };

export const emptyCard: CardForm = {
  userName: '',
  bankName: '',
  interBankNo: '',
  bankNo: '',
  mobile: '',
  idCard: '',
  code: '',
};

/** What a form takes from a stored card. */
export const formOf = ({ userName, bankName, interBankNo, bankNo, mobile, idCard }: BankCard): Partial<CardForm> => ({
  userName,
  bankName,
  interBankNo,
  bankNo,
  mobile,
  idCard,
});

type Circumstances = {
  /** One of `accountTypes`. */
  type: number;
  isNew: boolean;
  isAgreed: boolean;
  /** Where the code is sent. */
  ownMobile: string;
};

/** What keeps a card from being saved, in words for the user. */
export function cardProblem(form: CardForm, { type, isNew, isAgreed, ownMobile }: Circumstances) {
  const { code, mobile, idCard, ...account } = form;
  const needed = [...Object.values(account), ...(type === CORPORATE ? [] : [mobile, idCard]), ...(isNew ? [code] : [])];
  if (!isAgreed) return '请阅读并同意协议';
  if (needed.includes('')) return '请填写完整信息';
  if (!/^\d{12}$/.test(form.interBankNo)) return '请输入正确的支行行号';
  if (type === PERSONAL && !isMobile(mobile)) return '请输入正确的手机号';
  if (!isMobile(ownMobile)) return '请输入正确的手机号码';
  return code === '' ? '请填写验证码' : undefined;
}
