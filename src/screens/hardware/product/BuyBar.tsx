import { useNavigation } from '@react-navigation/native';
import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import type { Navigation } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Badge, Button, Pressable, Text } from '#/kit';
import { useCartCount } from '#/screens/hardware/useCartCount';
import { px } from '#/theme';
import type { Purpose } from './QuantitySheet';

type Props = { isOnSale: boolean; onChoose: (purpose: Purpose) => void };

/** Buttons to open the cart, to add the product to it, and to buy it at once. */
export function BuyBar({ isOnSale, onChoose }: Props) {
  const navigation = useNavigation<Navigation<'HardwareStack'>>();
  const count = useCartCount();
  return (
    <BottomBar>
      <Pressable
        aria-label={`购物车${count || ''}`}
        onPress={() => navigation.navigate('ShoppingCartScreen')}
        style={styles.cart}
      >
        <View>
          <Badge value={count}>
            <Image source={commonImages.cartIcon} style={styles.icon} />
          </Badge>
        </View>
        <Text variant="p4">购物车</Text>
      </Pressable>
      {isOnSale && (
        <Button type="secondary" size="large" width="100%" title="加入购物车" onPress={() => onChoose('加入购物车')} />
      )}
      {isOnSale && <Button size="large" width="100%" title="立即购买" onPress={() => onChoose('立即购买')} />}
      {!isOnSale && <Button size="large" title="已下架" disabled />}
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  cart: { alignItems: 'center', gap: px(2) },
  icon: { width: px(24), height: px(24) },
});
