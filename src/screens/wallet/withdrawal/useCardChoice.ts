import { useState } from 'react';
import { checkSeen } from '#/components/requests/checkSeen';
import { useRequest } from '#/components/requests/useRequest';
import { CORPORATE, PERSONAL } from '#/screens/wallet/accountTypes';
import { formOf } from '#/screens/wallet/cards/cardForm';
import { type BankCard, getBankList } from '#/screens/wallet/requests/bankCards';
import type { Id } from '#/services/serviceAddresses';

/** The invoice type that stands for none. */
export const NO_INVOICE = 3;

/**
 * The cards that an invoice type offers, and the one that the money goes to: the first one, until the user chooses. It
 * stays however often the cards are read; where it has gone, the user chooses anew.
 */
export function useCardChoice(invoiceType: number) {
  const cards = useRequest(getBankList, []);
  const { data: all, reload } = cards;
  const type = invoiceType === NO_INVOICE ? PERSONAL : CORPORATE;
  const offered = (all ?? []).filter((card) => card.type === type);

  const [choice, setChoice] = useState<{ type: number; bankId: Id }>();
  const [first] = offered;
  if (first && choice?.type !== type) setChoice({ type, bankId: first.bankId });

  const chosenOf = (from: readonly BankCard[]) =>
    from.find((card) => card.type === type && choice?.type === type && card.bankId === choice.bankId);
  return {
    type,
    offered,
    chosen: chosenOf(offered),
    /** Fails where a colleague has changed the chosen card since: the money would go to an account that nobody has seen. */
    checkChosen: () =>
      checkSeen(cards, (all) => {
        const card = chosenOf(all);
        return card && formOf(card);
      }),
    /** Reads the cards where that has failed before: whoever sees none would bind one that is there. */
    areRead: async () => (all ?? (await reload())) !== undefined,
    choose: (bankId: Id) => setChoice({ type, bankId }),
  };
}
