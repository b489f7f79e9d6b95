import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import type { Id } from '#/services/serviceAddresses';
import { themeColors } from '#/theme';
import { HardwareDetail } from './HardwareDetail';
import { TavrelDetail } from './TavrelDetail';

/** `serviceType`: 1 the school's camera package, 3 devices. */
type Params = { orderId: Id; serviceType: number };

/** An order that the school has made for itself. */
export function OrderDetailScreen({ route }: ScreenProps<'TavrelStack', Params>) {
  const { orderId = '', serviceType } = route.params ?? {};
  return (
    <Container backgroundColor={themeColors.gray50}>
      {serviceType === 1 && <TavrelDetail orderId={orderId} />}
      {serviceType === 3 && <HardwareDetail orderId={orderId} />}
    </Container>
  );
}
