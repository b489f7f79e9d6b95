import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { HostedPage } from '#/components/page/HostedPage';
import { Text } from '#/kit';
import { webUrl } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { type Signature, unsigned, withoutPending, withPicture, withStroke } from './signature';

type Props = {
  signature: Signature;
  change: (edit: (signature: Signature) => Signature) => void;
  /** Called with false while the user draws, so that the page around the field doesn't scroll. */
  onScrollable: (isScrollable: boolean) => void;
};

/** How long to wait for the next picture of the signature, in ms. */
const MAX_WAIT = 15_000;

/** A field to sign by hand, inside a page. */
export function SignatureField({ signature: { pending }, change, onScrollable }: Props) {
  const stopWaiting = useEffectEvent(() => change(withoutPending));
  useEffect(() => {
    if (pending === 0) return;
    const timer = setTimeout(() => stopWaiting(), MAX_WAIT);
    return () => clearTimeout(timer);
  }, [pending]);

  const onMessage = ({ url, scrollEnabled }: Record<string, unknown>) => {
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
        <HostedPage
          link={webUrl`/signature`}
          token="header"
          onMessage={onMessage}
          onRetry={() => change(() => unsigned)}
        />
      </View>
    </View>
  );
}
