import { useState } from 'react';
import { push } from '#/components/navigation/navigate';
import { useAction } from '#/components/requests/useAction';
import { createOrderContract } from '#/screens/contract/requests';
import type { Id } from '#/services/serviceAddresses';

/** Signs with real-name verification, on separate pages. The user may come back without having signed. */
export function useVerifiedSigning(orderId: Id) {
  const [contractId, setContractId] = useState<Id>();
  const opening = useAction(() => createOrderContract({ orderId }), {
    next: setContractId,
    opens: (id) => push('ContractStack', { screen: 'SigningContractScreen', params: { id } }),
  });
  return { sign: opening.run, isBusy: opening.isBusy, contractId };
}
