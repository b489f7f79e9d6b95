import { useState } from 'react';
import { Button } from '#/components/controls/Button';
import { pickOption } from '#/components/controls/picker/pickOption';
import { makePdf } from '#/components/documents/makePdf';
import { sendDocument } from '#/components/media/upload/sendDocument';
import { navigate, push } from '#/components/navigation/navigate';
import { usePage } from '#/components/navigation/usePage';
import { BottomBar } from '#/components/page/BottomBar';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { WebView } from '#/device/webView';
import { Empty } from '#/kit';
import { createOrderContract, getContractDetail } from '#/screens/contract/requests';
import { getContractSimple, uploadContractSimple } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import { getHardwareHtml } from './hardwareContract';
import { SignedContract } from './SignedContract';
import { type Filling, getHtml } from './serviceContract';

type Props = { orderId: Id; isOfService: boolean; isFree: boolean };

const ways = [
  { title: '电子合同签署', value: 1 },
  { title: '电子合同签署(实名认证)', value: 2 },
];

/** The contract of an order. The school signs it here by hand, or with its real name by the e-sign service. */
export function OrderContract({ orderId, isOfService, isFree }: Props) {
  const request = useRequest(getContractSimple, [{ orderId }]);
  /** What was signed by hand, and the file that it has become. */
  const [signed, setSigned] = useState<Filling>();
  const [url, setUrl] = useState('');
  const [way, setWay] = useState(1);
  const page = usePage();
  const documentOf = (data: Filling) => (isOfService ? getHtml(data, isFree) : getHardwareHtml(data));

  const storing = useAction(
    async (data: Filling, contractId: Id) => {
      const uncover = page.cover('请稍后正在更新');
      const store = async () => {
        const pdf = await makePdf(`栖果智校服务合同${data.contractNo ?? ''}`, documentOf(data));
        const file = pdf && (await sendDocument('tavrelBabySignContract', pdf));
        if (!file) return false;
        await uploadContractSimple({ orderId, contractId, url: file.url });
        return file.url;
      };
      return store().finally(uncover);
    },
    // A colleague has signed it: the page below offers what there is now.
    { next: setUrl, closesRefused: true },
  );
  // The e-sign service has the contract by an id of its own, and knows whether it has been signed there.
  const [contractId, setContractId] = useState<Id>();
  const online = useRequest(getContractDetail, [{ id: contractId ?? '' }], { when: contractId !== undefined });
  const signingOnline = useAction(() => createOrderContract({ orderId }), {
    next: (id) => {
      setContractId(id);
      push('ContractStack', { screen: 'SigningContractScreen', params: { id } });
    },
  });

  const choose = async (data: Filling, contractId: Id) => {
    const chosen = await pickOption('选择合同', ways, way);
    if (chosen === undefined) return;
    setWay(chosen);
    if (chosen === 2) return void signingOnline.run();
    const update = (signImg: string) => {
      const whole = { ...data, signImg };
      setSigned(whole);
      void storing.run(whole, contractId);
    };
    navigate('CommonStack', { screen: 'SignatureScreen', params: { title: '合同签名', update } });
  };

  if (url) return <SignedContract url={url} />;
  if (online.data?.status === 1) {
    const { contractUrl } = online.data;
    return contractUrl ? <SignedContract url={contractUrl} /> : <Empty emptyText="合同地址为空" />;
  }
  return (
    <Loaded request={request}>
      {(data) => (
        <>
          <WebView source={{ html: String(documentOf(signed ?? data)) }} />
          {data.contractId && (
            <BottomBar>
              <Button
                title="立即签署"
                disabled={storing.isBusy || signingOnline.isBusy}
                onPress={() => void choose(data, data.contractId)}
              />
            </BottomBar>
          )}
        </>
      )}
    </Loaded>
  );
}
