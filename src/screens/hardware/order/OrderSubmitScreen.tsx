import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { push } from '#/components/navigation/navigate';
import type { ScreenProps } from '#/components/navigation/routes';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { PayItem } from '#/components/payMethod/PayItem';
import { useTransferProof } from '#/components/payMethod/useTransferProof';
import { useWalletCheck } from '#/components/payMethod/useWalletCheck';
import { noWarning } from '#/components/payment/usePayment';
import { ProductItem } from '#/components/shop/ProductItem';
import { productPrice } from '#/components/shop/productPrice';
import { Button, Card, FormItem, KeyboardScrollView, ListSection, Pressable, Text, TextArea, toast } from '#/kit';
import type { CartProduct } from '#/screens/hardware/requests/cart';
import type { ChangedPrice } from '#/screens/hardware/requests/orders';
import { px, themeColors } from '#/theme';
import { payBy } from '#/utils/codeTables';
import { convertPriceFromCentToFen } from '#/utils/money';
import { AddressBlock } from './AddressBlock';
import { cartWarning } from './cartWarning';
import { DeliveryRows } from './DeliveryRows';
import { FeeRows } from './FeeRows';
import { PriceQuestion } from './PriceQuestion';
import { useDeviceOrder } from './useDeviceOrder';
import { NO_CARRIER, useShipment } from './useShipment';

type Params = {
  productData: CartProduct[];
  /** The products stay in the cart until they are paid. */
  isFromCart: boolean;
};

/** Orders products: the user chooses the address, the delivery and the payment. */
export function OrderSubmitScreen({ route }: ScreenProps<'HardwareStack', Params>) {
  const [products, setProducts] = useState(route.params?.productData ?? []);
  const shipment = useShipment(products);
  const { address, delivery, carrier, fees, isAddressMissing, amount, getChange } = shipment;

  const [remark, setRemark] = useState('');
  useUnsavedChanges(remark !== '', '备注尚未提交');
  const [payMethod, setPayMethod] = useState(payBy.weChat);
  const proof = useTransferProof({ missing: '请上传付款凭据', unsaved: '付款凭据尚未提交' });
  const isCovered = useWalletCheck(payMethod === payBy.wallet);

  const [hasNewPrices, setHasNewPrices] = useState(false);
  const ordered = products.map((product) => ({
    product_id: product.product_id,
    quantity: product.quantity,
    price: productPrice(product),
  }));
  const { order, isBusy } = useDeviceOrder(ordered, (changed) => {
    setProducts(products.map((product) => withPrice(product, changed)));
    setHasNewPrices(true);
  });

  const submit = () => {
    setHasNewPrices(false);
    const isTransfer = payMethod === payBy.transfer;
    if (isAddressMissing) return toast.middle('请选择收货地址');
    if (isTransfer && !proof.isComplete()) return;
    if (amount === undefined) return toast.middle('订单金额尚未算出');
    if (!isCovered(convertPriceFromCentToFen(amount))) return;
    order(
      {
        products: ordered,
        address_id: address?.id,
        ...delivery,
        delivery_company: carrier && carrier !== NO_CARRIER ? carrier : '',
        remark,
        pay_mode: isTransfer ? 1 : 0,
        pay_method: payMethod,
        pay_proof_url: proof.files[0]?.url ?? '',
      },
      { address, amount, getChange, getWarning: route.params?.isFromCart ? cartWarning(products) : noWarning },
    );
  };

  return (
    <Container backgroundColor={themeColors.gray50}>
      <KeyboardScrollView contentContainerStyle={styles.page}>
        <AddressBlock shipment={shipment} />
        <ListSection>
          {products.map((product) => (
            <ProductItem key={product.product_id} item={product} showCount />
          ))}
        </ListSection>
        <ListSection>
          <DeliveryRows shipment={shipment} />
          <FormItem title="备注">
            <TextArea
              value={remark}
              onChangeText={setRemark}
              rows={1}
              maxLength={100}
              placeholder="请留言"
              textAlign="right"
            />
          </FormItem>
        </ListSection>
        <FeeRows shipment={shipment} />
        <Pressable role="link" hitSlop={12} onPress={previewContract} style={styles.contract}>
          <Text variant="p2" color="accentText">
            预览合同
          </Text>
        </Pressable>
        <Card style={styles.payment}>
          <PayItem curPayAway={payMethod} choosePayAway={setPayMethod} isSchoolOrder {...proof.fields} />
        </Card>
      </KeyboardScrollView>
      <BottomBar>
        <Button size="large" title="确定" loading={isBusy} onPress={submit} />
      </BottomBar>
      <PriceQuestion
        isAsked={hasNewPrices}
        amount={fees.isLoading || fees.hasFailed ? undefined : amount}
        isBusy={isBusy || fees.isLoading}
        onConfirm={submit}
        onCancel={() => setHasNewPrices(false)}
      />
    </Container>
  );
}

const previewContract = () => push('TavrelStack', { screen: 'SignContract', params: { type: 1, contractType: 2 } });

function withPrice(product: CartProduct, changed: readonly ChangedPrice[]): CartProduct {
  const found = changed.find(({ product_id }) => String(product_id) === String(product.product_id));
  return found ? { ...product, price: found.reqPrice, discount_price: found.discount_price } : product;
}

const styles = StyleSheet.create({
  page: { paddingBottom: px(24) },
  contract: { alignSelf: 'flex-start', marginTop: px(16), marginHorizontal: px(28) },
  payment: { margin: px(12) },
});
