import { useState } from 'react';
import { makePdf } from '#/components/documents/makePdf';
import { uploadTemporary } from '#/components/media/upload/uploadFile';
import { uploadToast } from '#/components/media/upload/uploadToast';
import { navigate } from '#/components/navigation/navigate';
import { usePage } from '#/components/navigation/usePage';
import { useAction } from '#/components/requests/useAction';
import { toast } from '#/kit';
import { type ContractSimple, uploadContractSimple } from '#/screens/contract/requests';
import type { Id } from '#/services/serviceAddresses';
import type { Html } from '#/utils/html';
import { isUrl } from '#/utils/text';

type Signed = ContractSimple & { signImg: string };

/** Signing by hand: the contract with the signature becomes a PDF, which is stored and recorded. */
export function useHandSigning(orderId: Id, toHtml: (data: Signed) => Html) {
  const [signed, setSigned] = useState<Signed>();
  const [contractUrl, setContractUrl] = useState<string>();
  const page = usePage();

  const store = async (data: Signed) => {
    const pdf = await makePdf(`栖果智校服务合同${data.contractNo ?? ''}`, toHtml(data));
    if (!pdf) return false;
    const file = await uploadTemporary('tavrelBabySignContract', pdf).catch(() => uploadToast.fail('上传失败'));
    if (!file) return false;
    await uploadContractSimple({ orderId, contractId: data.contractId, url: file.url });
    return file.url;
  };
  const storing = useAction(
    (data: Signed) => {
      const uncover = page.cover('请稍后正在更新');
      return store(data).finally(uncover);
    },
    { next: setContractUrl },
  );

  return {
    sign(data: ContractSimple) {
      const update = (signImg: string) => {
        // Otherwise the contract would be stored without a signature.
        if (!isUrl(signImg)) return toast.middle('签名获取失败，请重新签名');
        setSigned({ ...data, signImg });
        return void storing.run({ ...data, signImg });
      };
      navigate('CommonStack', { screen: 'SignatureScreen', params: { title: '合同签名', update } });
    },
    /** The signed contract, even if it couldn't be stored. */
    signed,
    /** The URL of the stored contract. */
    contractUrl,
    isBusy: storing.isBusy,
  };
}
