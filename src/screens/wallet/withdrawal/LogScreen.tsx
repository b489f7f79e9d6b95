import { useNavigation } from '@react-navigation/native';
import { walletImages } from '#/assets/images/wallet';
import type { Navigation } from '#/components/navigation/routes';
import { Tag } from '#/kit';
import { MoneyRow } from '#/screens/wallet/MoneyRow';
import { MonthList } from '#/screens/wallet/MonthList';
import { type WithdrawalRecord, withdrawList } from '#/screens/wallet/requests/withdrawal';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { stateFilter } from './withdrawalStatus';

/** The withdrawals of a month. */
export const LogScreen = () => (
  <MonthList question={withdrawList} params={{}} keyExtractor={({ tradeNo }) => tradeNo} renderItem={renderRow} />
);

const renderRow = ({ item }: { item: WithdrawalRecord }) => <Row {...item} />;

function Row({ tradeNo, status, createTime, amount }: WithdrawalRecord) {
  const navigation = useNavigation<Navigation<'WalletStack'>>();
  return (
    <MoneyRow
      icon={walletImages.logIcon}
      title="提现"
      tag={<Tag {...stateFilter(status)} />}
      time={createTime}
      amount={`-${convertPriceFromCentToYuan(amount)}`}
      onPress={() => navigation.navigate('LogDetailScreen', { tradeNo })}
    />
  );
}
