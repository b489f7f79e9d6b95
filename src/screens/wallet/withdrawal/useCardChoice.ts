import { useState } from 'react';
import { checkUnchanged } from '#/components/requests/checkUnchanged';
import { useRequest } from '#/components/requests/useRequest';
import { CORPORATE, PERSONAL } from '#/screens/wallet/accountTypes';
import { formOf } from '#/screens/wallet/cards/cardForm';
import { type BankCard, getBankList } from '#/screens/wallet/requests/bankCards';
import type { Id } from '#/services/serviceAddresses';

/** The invoice type that stands for none. */
export const NO_INVOICE = 3;

/**
 * The cards for an invoice type, and the card that gets the money: the first one, until the user chooses. The choice stays when
 * the cards reload; if the chosen card has gone, the user has to choose again.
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
    /**
     * Fails if a colleague has changed the chosen card meanwhile: the money would go to an account that the user hasn't seen.
     */
    checkChosen: () =>
      checkUnchanged(cards, (all) => {
        const card = chosenOf(all);
        return card && formOf(card);
      }),
    /**
     * Loads the cards if that has failed before: a user who sees none would add one that exists already. Returns whether they
     * have loaded.
     */
    ensureLoaded: async () => (all ?? (await reload())) !== undefined,
    choose: (bankId: Id) => setChoice({ type, bankId }),
  };
}
