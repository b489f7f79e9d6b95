import { useState } from 'react';
import { push } from '#/components/navigation/navigate';
import { useAction } from '#/components/requests/useAction';
import { createOrderContract } from '#/screens/contract/requests';
import type { Id } from '#/services/serviceAddresses';

/** Signing with one's real name, on pages of its own. The user comes back from there with a signed contract, or without. */
export function useNameSigning(orderId: Id) {
  const [contractId, setContractId] = useState<Id>();
  const opening = useAction(() => createOrderContract({ orderId }), {
    next: setContractId,
    opens: (id) => push('ContractStack', { screen: 'SigningContractScreen', params: { id } }),
  });
  return { sign: opening.run, isBusy: opening.isBusy, contractId };
}
