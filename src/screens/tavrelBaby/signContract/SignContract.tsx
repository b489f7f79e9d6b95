import { StoredContract } from '#/components/documents/StoredContract';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { WebView } from '#/device/webView';
import { Empty } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { getHardwareHtml, getViewHardwareHtml } from './hardwareContract';
import { OrderContract } from './OrderContract';
import { type ContractData, getHtml, getViewHtml } from './serviceContract';

type Params = {
  orderId: Id;
  /** 1 a blank contract, 2 the order's own, to be signed. */
  type: number;
  /** 1 for the camera package, 2 for devices. */
  contractType: number;
  /** The school has free access to the video service: its parents pay. */
  isFree: boolean;
  /** The URL of a signed contract. If it is set, only that file is shown. */
  contractUrl: string;
};

/** The contract for what a school buys: a preview before the order, the contract to sign after it, or the signed file. */
export function SignContract({ route }: ScreenProps<'TavrelStack', Params>) {
  const { orderId = '', type, contractType, isFree = false, contractUrl } = route.params ?? {};
  const isOfService = contractType === 1;
  const content = () => {
    if (contractUrl !== undefined) return <StoredContract url={contractUrl} />;
    if (type === 1)
      return <WebView source={{ html: String(isOfService ? getViewHtml(isFree) : getViewHardwareHtml()) }} />;
    if (type !== 2) return <Empty />;
    const toHtml = (data: ContractData) => (isOfService ? getHtml(data, isFree) : getHardwareHtml(data));
    return <OrderContract orderId={orderId} toHtml={toHtml} />;
  };
  return <Container>{content()}</Container>;
}
