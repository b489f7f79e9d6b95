import { isSame } from '#/components/requests/mergeChanges';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { addBank, getBankList } from '#/screens/wallet/requests/bankCards';
import { checkSms } from '#/screens/wallet/requests/sms';
import type { Id } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { type CardForm, formOf } from './cardForm';

/**
 * Returns a function that saves a card and returns its id, if that can be found out. Without `id` it adds a card, or changes it
 * if it exists already, for example after a lost response.
 */
export function useCardSaving(type: number, id?: Id) {
  const mobile = userStore((user) => user.mobile);
  const answers = useAnswerCache();

  const find = async ({ bankNo }: CardForm) =>
    (await answers.fetchAnswer(getBankList)).find((card) => card.type === type && card.bankNo === bankNo);

  return async (form: CardForm) => {
    const { code, ...card } = form;
    const bound = id === undefined ? await find(form) : undefined;
    if (bound && isSame(formOf(bound), card)) return bound.bankId;

    await checkSms({ reCode: '86', mobile, verifyCode: code });
    await addBank({ bankId: id ?? bound?.bankId ?? '', type, ...card, code });
    return id ?? (await find(form).catch(() => undefined))?.bankId;
  };
}
