import { View } from 'react-native';
import { HostedPage } from '#/components/page/HostedPage';
import { Text } from '#/kit';
import { webUrl } from '#/services/serviceAddresses';
import { px } from '#/theme';

type Props = {
  /** Gets the address of the signature's picture, which the page has stored. */
  onSign: (url: string) => void;
  /** Hears when the page around it has to hold still, so that it doesn't move with the pen. */
  onScrollable: (isScrollable: boolean) => void;
};

/** Signing by hand in the midst of a page. */
export function SignatureField({ onSign, onScrollable }: Props) {
  const hear = ({ url, scrollEnabled }: Record<string, unknown>) => {
    if (typeof url === 'string' && url) onSign(url);
    if (typeof scrollEnabled === 'boolean') onScrollable(scrollEnabled);
  };
  return (
    <View>
      <Text variant="p2" color="gray300" style={{ marginHorizontal: px(16) }}>
        请在下面签名：
      </Text>
      <View style={{ height: 180 }}>
        <HostedPage link={webUrl`/signature`} token="header" onMessage={hear} />
      </View>
    </View>
  );
}
