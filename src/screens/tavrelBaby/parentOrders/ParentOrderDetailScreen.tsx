import { useHeaderHeight } from '@react-navigation/elements';
import { StyleSheet, View } from 'react-native';
import { videoServiceImages } from '#/assets/images/videoService';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { HeaderImage } from '#/components/page/HeaderImage';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { getParentOrderDetail } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import { themeColors } from '#/theme';
import { OrderDetail } from './OrderDetail';

type Params = {
  orderId: Id;
  /** Shows the order as the school sees it. */
  isTeacher: number;
  /** The number of a joint order, as the list has it: the order's own record may not contain it. */
  unionOrderNo: string;
};

/** One order of the video service or the membership. An unpaid order can still be paid here for a while. */
export function ParentOrderDetailScreen({ route }: ScreenProps<'TavrelStack', Params>) {
  const { orderId = '', isTeacher, unionOrderNo } = route.params ?? {};
  const headerHeight = useHeaderHeight();
  const request = useRequest(getParentOrderDetail, [{ orderId }]);
  const isSchool = Boolean(isTeacher);
  return (
    <Container backgroundColor={themeColors.gray50}>
      <HeaderImage
        image={isSchool ? videoServiceImages.schoolOrderGround : videoServiceImages.parentOrderGround}
        height={headerHeight + 100}
        blurRadius={0}
        style={styles.ground}
      />
      <View style={{ flex: 1, marginTop: headerHeight }}>
        <Loaded request={request}>
          {(order) => (
            <OrderDetail
              order={{ ...order, unionOrderNo: order.unionOrderNo || unionOrderNo }}
              isSchool={isSchool}
              onTimeOver={() => void request.reload()}
            />
          )}
        </Loaded>
      </View>
    </Container>
  );
}

const styles = StyleSheet.create({
  // The brand's colour makes the header readable until the picture has loaded.
  ground: { position: 'absolute', top: 0, width: '100%', marginTop: 0, backgroundColor: themeColors.primary200 },
});
