import { isSame } from '#/components/requests/mergeChanges';
import { useAnswers } from '#/components/requests/useAnswers';
import { addBank, getBankList } from '#/screens/wallet/requests/bankCards';
import { checkSms } from '#/screens/wallet/requests/sms';
import type { Id } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { type CardForm, formOf } from './cardForm';

/**
 * Saves a card of one kind, a new one where no `id` is given, and returns its id where that can be found out. A new one
 * may be there already, as when its answer was lost: it is then changed, and not bound twice.
 */
export function useCardSaving(type: number, id?: Id) {
  const mobile = userStore((user) => user.mobile);
  const answers = useAnswers();

  const find = async ({ bankNo }: CardForm) =>
    (await answers.ask(getBankList)).find((card) => card.type === type && card.bankNo === bankNo);

  return async (form: CardForm) => {
    const { code, ...card } = form;
    const bound = id === undefined ? await find(form) : undefined;
    if (bound && isSame(formOf(bound), card)) return bound.bankId;

    await checkSms({ reCode: '86', mobile, verifyCode: code });
    await addBank({ bankId: id ?? bound?.bankId ?? '', type, ...card, code });
    return id ?? (await find(form).catch(() => undefined))?.bankId;
  };
}
