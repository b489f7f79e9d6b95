import { useState } from 'react';
import { push } from '#/components/navigation/navigate';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { createOrderContract, getContractDetail } from '#/screens/contract/requests';
import type { Id } from '#/services/serviceAddresses';

/** Signing with one's real name, on pages of its own. The user comes back from there with a signed contract, or without. */
export function useNameSigning(orderId: Id) {
  const [id, setId] = useState<Id>();
  const { data } = useRequest(getContractDetail, [{ id: id ?? '' }], { when: id !== undefined });
  const opening = useAction(() => createOrderContract({ orderId }), {
    next: (contractId) => {
      setId(contractId);
      push('ContractStack', { screen: 'SigningContractScreen', params: { id: contractId } });
    },
  });
  return { sign: opening.run, isBusy: opening.isBusy, signed: data?.status === 1 ? data : undefined };
}
