import { useState } from 'react';
import { pickOption } from '#/components/controls/picker/pickOption';
import { StoredContract } from '#/components/documents/StoredContract';
import { BottomBar } from '#/components/page/BottomBar';
import { Loading } from '#/components/page/Loading';
import { ARRIVAL } from '#/components/payment/nextStep';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { WebView } from '#/device/webView';
import { Button } from '#/kit';
import { type ContractSimple, getContractDetail, getContractSimple } from '#/screens/contract/requests';
import { quiet } from '#/services/question';
import type { Id } from '#/services/serviceAddresses';
import { useTime } from '#/services/useTime';
import type { Html } from '#/utils/html';
import type { Filling } from './serviceContract';
import { useNameSigning } from './useNameSigning';
import { usePadSigning } from './usePadSigning';

const BY_HAND = 1;
const ways = [
  { title: '电子合同签署', value: BY_HAND },
  { title: '电子合同签署(实名认证)', value: 2 },
];

const quietDetail = quiet(getContractDetail);

type Props = {
  orderId: Id;
  /** When the order was paid, in ms. Set only right after the payment. */
  paidAt?: number;
  /** Returns the contract as HTML. */
  write: (data: Filling) => Html;
};

/** The contract of an order, which the school signs in one of two ways. */
export function OrderContract({ orderId, paidAt = 0, write }: Props) {
  const order = useRequest(getContractSimple, [{ orderId }]);
  // Right after a payment the platform may not know about it yet, and has no contract: keep waiting.
  const isAwaited = useTime((now) => now < paidAt + ARRIVAL) && order.refusal !== undefined;
  const pad = usePadSigning(orderId, write);
  const name = useNameSigning(orderId);
  const [way, setWay] = useState(BY_HAND);
  // Somebody may have signed it before: a colleague, or the user, if the response was lost.
  const contractId = name.contractId ?? order.data?.contractId;
  const contract = useRequest(quietDetail, [{ id: contractId ?? '' }], { when: Boolean(contractId) }).data;

  const sign = async (data: ContractSimple) => {
    const chosen = await pickOption('选择合同', ways, way);
    if (chosen === undefined) return;
    setWay(chosen);
    if (chosen === BY_HAND) pad.sign(data);
    else void name.sign();
  };

  if (pad.contractUrl || contract?.status === 1) {
    const url = pad.contractUrl ?? contract?.contractUrl;
    return <StoredContract url={url} />;
  }
  if (isAwaited) return <Loading />;
  return (
    <Loaded request={order}>
      {(data) => (
        <>
          <WebView source={{ html: String(write(pad.signed ?? data)) }} />
          {data.contractId && (
            <BottomBar>
              <Button title="立即签署" disabled={pad.isBusy || name.isBusy} onPress={() => void sign(data)} />
            </BottomBar>
          )}
        </>
      )}
    </Loaded>
  );
}
