import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { walletImages } from '#/assets/images/wallet';
import { Button } from '#/components/controls/Button';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { useRequest } from '#/components/requests/useRequest';
import { BackgroundPicture, Card, Grid, GridEntry, Pressable, ScrollView, Text } from '#/kit';
import { accountBalance } from '#/services/requests/wallet';
import { px, themeColors } from '#/theme';
import { convertPriceFromCentToYuan } from '#/utils/money';

/** The wallet's balance, and the buttons to all its screens. */
export function WalletScreen({ navigation }: ScreenProps<'WalletStack'>) {
  const { data: wallet, hasFailed, reload } = useRequest(accountBalance, []);
  const answers = useAnswerCache();
  // A balance that hasn't loaded isn't shown as 0.
  const inYuan = (fen?: number) => (wallet ? convertPriceFromCentToYuan(fen) : '--');
  const withdraw = () =>
    navigation.navigate('WithdrawScreen', wallet && { balance: convertPriceFromCentToYuan(wallet.balance) });

  const entries = [
    { title: '银行卡管理', icon: walletImages.bankIcon, open: () => navigation.navigate('BankListScreen') },
    {
      title: '收入',
      icon: commonImages.incomeIcon,
      open: () => navigation.navigate('ExpenditureIncomeScreen', { status: 1 }),
    },
    {
      title: '支出',
      icon: walletImages.expenditureIcon,
      open: () => navigation.navigate('ExpenditureIncomeScreen', { status: 2 }),
    },
    { title: '提现记录', icon: walletImages.logIcon, open: () => navigation.navigate('LogScreen') },
    { title: '充值', icon: walletImages.topUpIcon, open: () => navigation.navigate('TopUpScreen') },
    { title: '充值记录', icon: walletImages.topUpLogIcon, open: () => navigation.navigate('TopUpLogScreen') },
  ];
  return (
    <Container backgroundColor={themeColors.gray50}>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.card}>
          <BackgroundPicture source={walletImages.walletBgIcon} />
          <Text variant="p2" color="white">
            账户余额
          </Text>
          <View style={styles.line}>
            <Text color="white" numberOfLines={1} adjustsFontSizeToFit style={styles.total}>
              ¥{inYuan(wallet?.totalAmount)}
            </Text>
            <Button title="去提现" width={px(88)} height={px(36)} borderRadius={px(18)} onPress={withdraw} />
          </View>
          <View style={styles.parts}>
            <Text variant="p3" color="white">
              可用余额 ¥ {inYuan(wallet?.balance)}
            </Text>
            <Text variant="p3" color="white">
              冻结金额 ¥ {inYuan(wallet?.frozenMoney)}
            </Text>
          </View>
          {hasFailed && !wallet && (
            <Pressable hitSlop={12} onPress={() => answers.retry(reload)}>
              <Text variant="p3" color="white" style={styles.retry}>
                余额读取失败，点击重试
              </Text>
            </Pressable>
          )}
        </View>
        <Card style={styles.entries}>
          <Grid>
            {entries.map(({ title, icon, open }) => (
              <GridEntry
                key={title}
                title={title}
                picture={<Image source={icon} style={styles.icon} />}
                onPress={open}
              />
            ))}
          </Grid>
        </Card>
      </ScrollView>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { gap: px(12), padding: px(12) },
  card: { gap: px(12), padding: px(20), borderRadius: px(12), overflow: 'hidden' },
  line: { flexDirection: 'row', alignItems: 'center', gap: px(12) },
  total: { flex: 1, fontSize: px(30), lineHeight: px(40), fontWeight: '600' },
  parts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: px(24), rowGap: px(4) },
  retry: { textDecorationLine: 'underline' },
  entries: { paddingVertical: px(4), paddingHorizontal: 0 },
  icon: { width: px(36), height: px(36), borderRadius: px(8) },
});
