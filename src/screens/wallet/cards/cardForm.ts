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

/** The fields of a stored card that the form has too. */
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
  /** The number to which the code is sent. */
  ownMobile: string;
};

/** Returns an error message, or undefined if the card can be saved. */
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
