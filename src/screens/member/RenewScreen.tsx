import { useHeaderHeight } from '@react-navigation/elements';
import { Image, StyleSheet } from 'react-native';
import { memberImages } from '#/assets/images/member';
import type { ScreenProps } from '#/components/navigation/routes';
import { useFadingHeader } from '#/components/navigation/useFadingHeader';
import { Container } from '#/components/page/Container';
import { useCloseWhenPaid } from '#/components/payment/useCloseWhenPaid';
import { WaitForRequests } from '#/components/requests/WaitForRequests';
import { Card, ScrollView } from '#/kit';
import { px } from '#/theme';
import { PayButton } from './purchase/PayButton';
import { PriceCard } from './purchase/PriceCard';
import { usePackageChoice } from './purchase/usePackageChoice';

/** `callBack` is called once the membership is paid. */
type Params = { utm_source: string; callBack: () => void };

/** A page that sells the membership only. */
export function RenewScreen({ route }: ScreenProps<'MemberStack', Params>) {
  const { utm_source, callBack } = route.params ?? {};
  const choice = usePackageChoice({ page: '会员中心页面' });
  const finishing = useCloseWhenPaid('支付成功', { next: callBack });
  return (
    <Container>
      <ScrollView onScroll={useFadingHeader()} scrollEventThrottle={16}>
        <Image source={memberImages.headerBackground} style={styles.picture} />
        <Card style={[styles.panel, { marginTop: useHeaderHeight() + px(20) }]}>
          <WaitForRequests requests={choice.requests}>
            <PriceCard choice={choice} />
            <PayButton choice={choice} source={utm_source} onPaySuccess={finishing.run} />
          </WaitForRequests>
        </Card>
      </ScrollView>
    </Container>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: -px(58), width: '100%', height: px(300) },
  panel: { gap: px(16), minHeight: px(200), margin: px(12), borderRadius: px(16) },
});
