import { useNavigation } from '@react-navigation/native';
import { Image, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { commonImages } from '#/assets/images/common';
import type { Navigation } from '#/components/navigation/routes';
import { Badge, Pressable } from '#/kit';
import { useCartCount } from '#/screens/hardware/useCartCount';

/** The floating cart button, with the number of products in the cart. */
export function ShoppingCart() {
  const navigation = useNavigation<Navigation<'HardwareStack'>>();
  const count = useCartCount();
  const { bottom } = useSafeAreaInsets();
  return (
    <Pressable
      aria-label={`购物车${count || ''}`}
      onPress={() => navigation.navigate('ShoppingCartScreen')}
      style={[styles.button, { bottom: 31 + bottom }]}
    >
      <Badge value={count}>
        <Image source={commonImages.shoppingCartIcon} style={styles.icon} />
      </Badge>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { position: 'absolute', right: 27 },
  icon: { width: 52, height: 52 },
});
