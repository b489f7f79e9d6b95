import { Image, StyleSheet, View } from 'react-native';
import { hardwareImages } from '#/assets/images/hardware';
import { push } from '#/components/navigation/navigate';
import { Arrow, ListSection, Pressable, Text } from '#/kit';
import { px } from '#/theme';
import type { Shipment } from './useShipment';

/** Where the order goes; a tap opens the address book. */
export function AddressBlock({ shipment }: { shipment: Shipment }) {
  const { address, isLoadingAddress, chooseAddress } = shipment;
  const choose = () =>
    push('CommonStack', { screen: 'AddressScreen', params: { id: address?.id, callback: chooseAddress } });
  return (
    <ListSection>
      <Pressable disabled={isLoadingAddress} onPress={choose} style={styles.block}>
        <Image source={hardwareImages.addressIcon} style={styles.icon} />
        <View style={styles.texts}>
          {address ? (
            <>
              <Text variant="p3" color="gray400">
                {address.province_name}
                {address.city_name}
                {address.district_name}
              </Text>
              <Text variant="h3">{address.address}</Text>
              <Text variant="p3" color="gray400">
                {address.name} {address.mobile}
              </Text>
            </>
          ) : (
            <Text variant="p1">{isLoadingAddress ? '加载中...' : '选择收货地址'}</Text>
          )}
        </View>
        <Arrow />
      </Pressable>
    </ListSection>
  );
}

const styles = StyleSheet.create({
  // Room for an address, which may come late.
  block: { flexDirection: 'row', alignItems: 'center', gap: px(12), minHeight: px(100), padding: px(16) },
  icon: { width: px(24), height: px(24) },
  texts: { flex: 1, gap: px(4) },
});
