/*
 * Shows the contract of an order and has it signed, by hand or with a verified identity. The
 * order's data is loaded first and turned into HTML by the caller's `toHtml`; a contract id, from
 * the order or from the verified signing, then loads the contract's details. What is shown follows
 * a fixed precedence: a signed file, then the wait for the payment, then the contract with its
 * button.
 */
import { useState } from 'react';
import { pickOption } from '#/components/controls/picker/pickOption';
import { StoredContract } from '#/components/documents/StoredContract';
import { BottomBar } from '#/components/page/BottomBar';
import { Loading } from '#/components/page/Loading';
import { Loaded } from '#/components/requests/Loaded';
import { useProgress } from '#/components/requests/useProgress';
import { useRequest } from '#/components/requests/useRequest';
import { WebView } from '#/device/webView';
import { Button } from '#/kit';
import { type ContractSimple, getContractDetail, getContractSimple } from '#/screens/contract/requests';
import { quiet } from '#/services/question';
import type { Id } from '#/services/serviceAddresses';
import { usePaymentStore } from '#/store/usePaymentStore';
import type { Html } from '#/utils/html';
import type { ContractData } from './serviceContract';
import { useHandSigning } from './useHandSigning';
import { useVerifiedSigning } from './useVerifiedSigning';

const BY_HAND = 1;
const methods = [
  { title: '电子合同签署', value: BY_HAND },
  { title: '电子合同签署(实名认证)', value: 2 },
];

const quietDetail = quiet(getContractDetail);

type Props = {
  orderId: Id;
  /** Returns the contract as HTML. */
  toHtml: (data: ContractData) => Html;
};

/** The contract of an order, which the school signs in one of two ways. */
export function OrderContract({ orderId, toHtml }: Props) {
  const order = useRequest(getContractSimple, [{ orderId }]);
  // Until the platform knows of the payment, it has no contract for the order.
  const isAwaited = usePaymentStore(({ isArriving }) => isArriving('schoolPackage', orderId)) && !order.data;
  // A reload that brings data makes `isAwaited` false, even while the store still reports the
  // payment as arriving.
  useProgress(isAwaited, order.reload);
  const handSigning = useHandSigning(orderId, toHtml);
  const verifiedSigning = useVerifiedSigning(orderId);
  const [method, setMethod] = useState(BY_HAND);
  // Somebody may have signed it before: a colleague, or the user, if the response was lost.
  const contractId = verifiedSigning.contractId ?? order.data?.contractId;
  // `when` stays false until the order or the verified signing supplies an id, so the details come
  // after one of them.
  const contract = useRequest(quietDetail, [{ id: contractId ?? '' }], { when: Boolean(contractId) }).data;

  const sign = async (data: ContractSimple) => {
    const chosen = await pickOption('选择合同', methods, method);
    // Leaving the picker without a choice signs nothing and keeps the method chosen before.
    if (chosen === undefined) return;
    setMethod(chosen);
    if (chosen === BY_HAND) handSigning.sign(data);
    else void verifiedSigning.sign();
  };

  // Early returns may only start here, below the last hook, since React needs the same hooks in
  // each render. Either source is enough: a file just signed by hand, or details that say the
  // contract is signed.
  if (handSigning.contractUrl || contract?.status === 1) {
    const url = handSigning.contractUrl ?? contract?.contractUrl;
    return <StoredContract url={url} />;
  }
  if (isAwaited) return <Loading onRetry={() => void order.reload()} />;
  return (
    <Loaded request={order}>
      {(data) => (
        <>
          <WebView source={{ html: String(toHtml(handSigning.signed ?? data)) }} />
          {data.contractId && (
            <BottomBar>
              <Button
                title="立即签署"
                disabled={handSigning.isBusy || verifiedSigning.isBusy}
                onPress={() => void sign(data)}
              />
            </BottomBar>
          )}
        </>
      )}
    </Loaded>
  );
}
