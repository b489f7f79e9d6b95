import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { HostedPage } from '#/components/page/HostedPage';
import { Text } from '#/kit';
import { webUrl } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { type Signature, unsigned, withoutRest, withPicture, withStroke } from './signature';

type Props = {
  signature: Signature;
  change: (edit: (signature: Signature) => Signature) => void;
  /** Hears when the page around it has to hold still, so that it doesn't move with the pen. */
  onScrollable: (isScrollable: boolean) => void;
};

/** How long one picture may take, in ms. */
const PATIENCE = 15_000;

/** Signing by hand in the midst of a page. */
export function SignatureField({ signature: { missing }, change, onScrollable }: Props) {
  const giveUp = useEffectEvent(() => change(withoutRest));
  useEffect(() => {
    if (missing === 0) return;
    const patience = setTimeout(() => giveUp(), PATIENCE);
    return () => clearTimeout(patience);
  }, [missing]);

  const hear = ({ url, scrollEnabled }: Record<string, unknown>) => {
    if (scrollEnabled === false) change(withStroke);
    if (typeof url === 'string') change((signature) => withPicture(signature, url));
    if (typeof scrollEnabled === 'boolean') onScrollable(scrollEnabled);
  };
  return (
    <View>
      <Text variant="p2" color="gray300" style={{ marginHorizontal: px(16) }}>
        请在下面签名：
      </Text>
      <View style={{ height: 180 }}>
        <HostedPage link={webUrl`/signature`} token="header" onMessage={hear} onRetry={() => change(() => unsigned)} />
      </View>
    </View>
  );
}
