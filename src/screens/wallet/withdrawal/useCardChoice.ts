import { useState } from 'react';
import { useRequest } from '#/components/requests/useRequest';
import { getBankList } from '#/services/requests/wallet';
import type { Id } from '#/services/serviceAddresses';

/** The invoice type that stands for none. */
export const NO_INVOICE = 3;

/**
 * The cards that an invoice type offers, and the one that the money goes to: the first one, until the user chooses. It
 * stays however often the cards are read; where it has gone, the user chooses anew.
 */
export function useCardChoice(invoiceType: number) {
  const { data: all, reload } = useRequest(getBankList, []);
  const type = invoiceType === NO_INVOICE ? 1 : 2;
  const offered = (all ?? []).filter((card) => card.type === type);

  const [choice, setChoice] = useState<{ type: number; bankId: Id }>();
  const [first] = offered;
  if (first && choice?.type !== type) setChoice({ type, bankId: first.bankId });

  return {
    type,
    offered,
    chosen: offered.find(({ bankId }) => choice?.type === type && bankId === choice.bankId),
    /** Reads the cards where that has failed before: whoever sees none would bind one that is there. */
    areRead: async () => (all ?? (await reload())) !== undefined,
    choose: (bankId: Id) => setChoice({ type, bankId }),
  };
}
