import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { walletImages } from '#/assets/images/wallet';
import { Button } from '#/components/controls/Button';
import { pickOption } from '#/components/controls/picker/pickOption';
import { navigate } from '#/components/navigation/navigate';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { KeyboardScrollView, ListRow, ListSection, Picture, type SheetHandle, Text, toast } from '#/kit';
import { AmountInput } from '#/screens/wallet/AmountInput';
import { PERSONAL } from '#/screens/wallet/accountTypes';
import { isAmount } from '#/screens/wallet/amount';
import { accountWithdraw } from '#/screens/wallet/requests/withdrawal';
import { getInvoiceConfig } from '#/services/requests/app';
import { accountBalance } from '#/services/requests/wallet';
import { webUrl } from '#/services/serviceAddresses';
import { settings } from '#/settings';
import { px, themeColors, unitWidth } from '#/theme';
import { convertPriceFromCentToFen, convertPriceFromCentToYuan } from '#/utils/money';
import { platformTime } from '#/utils/platformTime';
import { BankPicker, titleOf } from './BankPicker';
import { TaxInfoModal } from './TaxInfoModal';
import { TaxInfoSheet } from './TaxInfoSheet';
import { NO_INVOICE, useCardChoice } from './useCardChoice';

type Params = {
  /** The available balance in yuan, as the page before knows it: shown until this page has loaded it. */
  balance: number | string;
};

const noInvoice = { id: NO_INVOICE, title: '不开票' };

/** For `creates`: after a lost response the user is asked first, even if the form was opened again. */
const withdrawal = {};

/** Moves money from the wallet to one of the school's cards. */
export function WithdrawScreen({ route, navigation }: ScreenProps<'WalletStack', Params>) {
  const { data: wallet } = useRequest(accountBalance, []);
  const balance = wallet ? convertPriceFromCentToYuan(wallet.balance) : route.params?.balance;
  const config = useRequest(getInvoiceConfig, []);
  const [invoiceType, setInvoiceType] = useState(noInvoice);
  const { type, offered, chosen, checkChosen, choose, ensureLoaded } = useCardChoice(invoiceType.id);
  const cards = useRef<SheetHandle>(null);
  const [amount, setAmount] = useState('');
  const isTooMuch = balance !== undefined && Number(amount) > Number(balance);
  const [openedAt] = useState(platformTime);

  const withdraw = async (request: Parameters<typeof accountWithdraw>[0]) => {
    await checkChosen();
    return accountWithdraw(request);
  };
  const withdrawing = useAction(withdraw, {
    creates: withdrawal,
    blocksPage: true,
    success: '提现申请成功',
    next: ({ tradeNo }) => {
      setAmount('');
      // Without its number, only the list can be opened: the withdrawal's page would fail, and the user would send it again.
      if (tradeNo) navigation.navigate('LogDetailScreen', { tradeNo });
      else navigation.navigate('LogScreen');
    },
  });
  const handelWithdraw = () => {
    if (!chosen) return toast.middle('请选择银行卡');
    if (!isAmount(amount)) return toast.middle('请输入正确的提现金额');
    const { bankId } = chosen;
    return void withdrawing.run({ amount: convertPriceFromCentToFen(amount), invoiceType: invoiceType.id, bankId });
  };
  const chooseType = async () => {
    // If the types haven't loaded, tries once more: without the other types, the user would pay taxes that an invoice saves.
    const types = (config.data ?? (await config.reload()))?.invoicing ?? [noInvoice];
    const options = types.map(({ id, title }) => ({ title, value: id }));
    const id = await pickOption('选择开票类型', options, invoiceType.id);
    setInvoiceType((before) => types.find((one) => one.id === id) ?? before);
  };
  const chooseCard = async () => {
    if (await ensureLoaded()) cards.current?.show();
  };
  useHeaderButton('帮助说明', openHelp, { icon: walletImages.qustIcon });

  return (
    <Container backgroundColor={themeColors.gray50}>
      <KeyboardScrollView contentContainerStyle={styles.page}>
        <ListSection>
          <ListRow title="开票类型" value={invoiceType.title} onPress={chooseType} />
          <ListRow
            title="到账方式"
            value={chosen && titleOf(chosen)}
            isWrapped // the end of the number distinguishes the cards
            placeholder="请选择银行卡"
            onPress={chooseCard}
          />
        </ListSection>
        <ListSection>
          <View style={styles.amount}>
            <View style={styles.line}>
              <Text variant="h2">提现金额</Text>
              <Text variant="p3" color="gray400">
                可提现金额¥{balance ?? '--'}
              </Text>
            </View>
            <View style={styles.line}>
              <Text style={styles.large}>￥</Text>
              <AmountInput
                aria-label="提现金额"
                value={amount}
                onChange={setAmount}
                digits={9}
                placeholder="请输入提现金额"
                style={styles.input}
                textStyle={amount ? styles.large : undefined}
              />
            </View>
            {isTooMuch && (
              <Text role="alert" variant="p3" color="dangerColor">
                输入金额超过可用余额
              </Text>
            )}
          </View>
        </ListSection>
        {chosen?.type === PERSONAL && (
          <View style={styles.signing}>
            <Text variant="h2">请先扫码实名签约</Text>
            {/* The query string prevents a cached picture: yesterday's code may not work any more. */}
            <Picture
              uri={`${settings.signingCode}?${openedAt}`}
              width={300 * unitWidth}
              height={300 * unitWidth}
              label="实名签约二维码"
            />
          </View>
        )}
        {invoiceType.id === NO_INVOICE && (
          <ListSection>
            <TaxInfoModal />
          </ListSection>
        )}
      </KeyboardScrollView>
      <BottomBar>
        <Button
          title="提现"
          disabled={!(Number(amount) > 0) || isTooMuch || withdrawing.isBusy}
          onPress={handelWithdraw}
        />
      </BottomBar>
      <BankPicker
        ref={cards}
        data={offered}
        value={chosen}
        onSubmit={choose}
        onAdd={() => navigation.navigate('AccountScreen', { type, onBound: choose })}
      />
      <TaxInfoSheet />
    </Container>
  );
}

const openHelp = () =>
  navigate('CommonStack', {
    screen: 'WebViewScreen',
    params: { title: '帮助说明', link: webUrl`/content/withdrawal` },
  });

const styles = StyleSheet.create({
  page: { paddingBottom: px(24) },
  amount: { gap: px(8), padding: px(16) },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: px(8) },
  large: { fontSize: px(28), lineHeight: px(40), fontWeight: '600' },
  input: { flex: 1 },
  signing: { alignItems: 'center', gap: px(12), marginTop: px(20) },
});
