import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import type { ScreenProps } from '#/components/navigation/routes';
import { usePage } from '#/components/navigation/usePage';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { PayItem } from '#/components/payMethod/PayItem';
import { useTransferProof } from '#/components/payMethod/useTransferProof';
import { KeyboardScrollView, Text, toast } from '#/kit';
import { AmountInput } from '#/screens/wallet/AmountInput';
import { accountTopUp } from '#/screens/wallet/requests/topUp';
import { px, themeColors, unitWidth } from '#/theme';
import { payBy } from '#/utils/codeTables';
import { convertPriceFromCentToFen } from '#/utils/money';
import { orderOf, useTopUpPayment } from './useTopUpPayment';

/** Tops up the wallet: by an online payment, or by a transfer that is reviewed first. */
export function TopUpScreen({ navigation }: ScreenProps<'WalletStack'>) {
  const [text, setText] = useState('');
  const [payMethod, setPayMethod] = useState(payBy.weChat);
  const { files, fields, isComplete } = useTransferProof({ missing: '请上传凭证', unsaved: '充值凭证尚未提交' });
  const page = usePage();
  // Without its number, only the list can be opened: the order's page would fail, and the user would send it again.
  const showOrder = ({ orderNo }: { orderNo: string }) =>
    orderNo ? navigation.replace('TopUpLogDetailScreen', { orderNo }) : navigation.replace('TopUpLogScreen');

  const amount = convertPriceFromCentToFen(text);
  const isTransfer = payMethod === payBy.transfer;
  const create = async () => {
    const payProofUrl = files.length > 0 ? JSON.stringify(files) : '';
    const request = { payMethod, amount, payMode: isTransfer ? 1 : 0, payProofUrl, remark: '' };
    return orderOf((await accountTopUp(request)).orderNo);
  };
  const payment = useTopUpPayment({
    onPaid(order) {
      toast.middle('充值成功');
      page.close(() => showOrder(order));
    },
    onUnpaid: () => toast.middle('支付失败'),
    transfer: { success: '提交成功', closes: showOrder },
  });
  const handelTopUp = () => {
    if (!isTransfer || isComplete()) void payment.pay(amount, payMethod, create);
  };

  return (
    <Container>
      <KeyboardScrollView contentContainerStyle={styles.page}>
        <View style={styles.amount}>
          <Text variant="p1">充值金额</Text>
          <AmountInput
            aria-label="充值金额"
            value={text}
            onChange={setText}
            digits={8}
            placeholder="请输入充值金额"
            textAlign="right"
            style={styles.input}
          />
        </View>
        <PayItem
          curPayAway={payMethod}
          choosePayAway={setPayMethod}
          offered={[payBy.weChat, payBy.alipay, payBy.transfer]}
          {...fields}
        />
      </KeyboardScrollView>
      <BottomBar>
        <Button
          title="确认"
          height={90 * unitWidth}
          colors={['#4E78FF', '#4E78FF']}
          disabledColors={['#B2D0FF', '#B2D0FF']}
          textStyle={{ color: '#fff' }}
          disabled={amount <= 0 || payment.isBusy}
          onPress={handelTopUp}
        />
      </BottomBar>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { gap: px(20), padding: px(16) },
  amount: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    paddingHorizontal: px(16),
    borderRadius: px(12),
    backgroundColor: themeColors.gray50,
  },
  input: { flex: 1 },
});
