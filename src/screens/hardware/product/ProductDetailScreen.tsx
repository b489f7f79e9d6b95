import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Facts } from '#/components/page/Facts';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { isOnSale } from '#/components/shop/isOnSale';
import { Price } from '#/components/shop/Price';
import { ListSection, ScrollView, type SheetHandle, Text } from '#/kit';
import { getProductDetail, type HardwareProduct } from '#/screens/hardware/requests/products';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { BuyBar } from './BuyBar';
import { Description } from './Description';
import { ProductPictures } from './ProductPictures';
import { type Purpose, QuantitySheet } from './QuantitySheet';

/** One product of the shop, and the ways to buy it. */
export function ProductDetailScreen({ route }: ScreenProps<'HardwareStack', { product_id: Id }>) {
  const { product_id = '' } = route.params ?? {};
  const product = useRequest(getProductDetail, [{ product_id }]);
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={product}>{(product) => <Product product={product} />}</Loaded>
    </Container>
  );
}

function Product({ product }: { product: HardwareProduct }) {
  const [purpose, setPurpose] = useState<Purpose>('立即购买');
  const sheet = useRef<SheetHandle>(null);
  const choose = (next: Purpose) => {
    setPurpose(next);
    sheet.current?.show();
  };
  return (
    <>
      <ScrollView contentContainerStyle={{ paddingBottom: px(16) }}>
        <ProductPictures images={product.images ?? []} deadline={product.discount_end_time} />
        <ListSection>
          <View style={styles.box}>
            <Price of={product} fontSize={px(24)} />
            <Text variant="h2">{product.name}</Text>
          </View>
        </ListSection>
        <ListSection title="基础信息">
          <View style={styles.box}>
            <Facts facts={factsOf(product)} />
          </View>
        </ListSection>
        <ListSection title="商品描述">
          <Description html={product.description ?? ''} />
        </ListSection>
      </ScrollView>
      <BuyBar isOnSale={isOnSale(product)} onChoose={choose} />
      <QuantitySheet ref={sheet} product={product} purpose={purpose} />
    </>
  );
}

function factsOf({ model, weight, volume, delivery_type, is_pack }: HardwareProduct) {
  return [
    ['型号：', model],
    ['重量：', weight || weight === 0 ? `${weight}KG` : undefined],
    ['体积：', Number(volume) ? `${volume}立方米` : undefined],
    ['配送方式：', ['不限制', '快递', '物流'][delivery_type ?? 0] ?? ''],
    ['是否打木架：', is_pack ? '是' : '否'],
  ] as const;
}

const styles = StyleSheet.create({ box: { gap: px(8), padding: px(16) } });
