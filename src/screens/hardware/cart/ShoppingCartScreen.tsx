import { useFocusEffect } from '@react-navigation/native';
import { Keyboard, StyleSheet } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { SelectAllBar } from '#/components/page/SelectAllBar';
import { isSame } from '#/components/requests/mergeChanges';
import { PagedList } from '#/components/requests/PagedList';
import { useAction } from '#/components/requests/useAction';
import { useSelection } from '#/components/requests/useSelection';
import { isOnSale } from '#/components/shop/isOnSale';
import { productPrice } from '#/components/shop/productPrice';
import { Button, KeyboardArea, Text, toast } from '#/kit';
import type { CartProduct } from '#/screens/hardware/requests/cart';
import { totalOf } from '#/screens/hardware/totalOf';
import { px, themeColors } from '#/theme';
import { SwipeToDeleteItem } from './SwipeToDeleteItem';
import { useCart } from './useCart';
import { useQuantities } from './useQuantities';

/** The shopping cart: the user changes quantities, removes products, or ticks products to order them. */
export function ShoppingCartScreen({ navigation }: ScreenProps<'HardwareStack'>) {
  const cart = useCart();
  const products = cart.data ?? [];
  const { chosen, isAll, toggle, toggleAll, clear } = useSelection(products.filter(isOnSale).map(idOf));
  const isChosen = (product: CartProduct) => chosen.includes(product.product_id);
  useFocusEffect(clear);
  const reload = () => {
    clear();
    return cart.reload();
  };

  const quantities = useQuantities();
  const checkOut = async () => {
    Keyboard.dismiss();
    const shown = await quantities.waitUntilSent(products.filter(isChosen));
    const latest = shown && (await cart.reload());
    if (!latest) return false;
    const productData = latest.filter((product) => isChosen(product) && isOnSale(product));
    // Another phone may have changed the quantities, and the shop the prices.
    if (isSame(quantitiesAndPrices(productData), quantitiesAndPrices(shown))) return productData;
    toast.middle('购物车已变化，请确认后再结算');
    return false;
  };
  const checkingOut = useAction(checkOut, {
    opens: (productData) => navigation.navigate('OrderSubmitScreen', { productData, isFromCart: true }),
  });

  return (
    <Container backgroundColor={themeColors.gray50}>
      <KeyboardArea>
        <PagedList
          request={{ ...cart, reload, hasMore: false }}
          emptyDataText="暂时没有相关数据"
          keyExtractor={(product) => String(idOf(product))}
          renderItem={({ item }) => (
            <SwipeToDeleteItem
              key={quantities.versionOf(item.product_id)}
              item={{ ...item, checked: isChosen(item) }}
              remove={quantities.remove}
              onValueChange={(quantity) => quantities.change(item, quantity)}
              onSelectChange={() => toggle(item.product_id)}
            />
          )}
          automaticallyAdjustKeyboardInsets
          contentContainerStyle={styles.list}
        />
      </KeyboardArea>
      <SelectAllBar isAll={isAll} toggleAll={toggleAll}>
        <Text variant="p2">
          共<Text color="dangerColor">{totalOf(products.filter(isChosen).map(quantities.shown))}</Text>元
        </Text>
        <Button
          title={`结算（${chosen.length}）`}
          disabled={chosen.length === 0}
          loading={checkingOut.isBusy}
          onPress={checkingOut.run}
        />
      </SelectAllBar>
    </Container>
  );
}

const idOf = ({ product_id }: CartProduct) => product_id;

/** The quantity and the price of each product, by its id. */
const quantitiesAndPrices = (products: readonly CartProduct[]) =>
  Object.fromEntries(products.map((product) => [idOf(product), [product.quantity, productPrice(product)]]));

const styles = StyleSheet.create({ list: { flexGrow: 1, padding: px(12) } });
