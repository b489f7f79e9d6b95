import { useNavigation } from '@react-navigation/native';
import { walletImages } from '#/assets/images/wallet';
import type { Navigation } from '#/components/navigation/routes';
import { Tag } from '#/kit';
import { MoneyRow } from '#/screens/wallet/MoneyRow';
import { MonthList } from '#/screens/wallet/MonthList';
import { type TopUpOrder, topUpRecodeList } from '#/screens/wallet/requests/topUp';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { topUpStatus } from './topUpOrders';

/** The top-ups of a month, paid or not. */
export const TopUpLogScreen = () => (
  <MonthList question={topUpRecodeList} params={{}} keyExtractor={({ orderNo }) => orderNo} renderItem={renderRow} />
);

const renderRow = ({ item }: { item: TopUpOrder }) => <Row order={item} />;

function Row({ order }: { order: TopUpOrder }) {
  const { orderNo, createTime, amount, payMode } = order;
  const navigation = useNavigation<Navigation<'WalletStack'>>();
  return (
    <MoneyRow
      icon={walletImages.topUpIcon}
      title="充值"
      time={createTime}
      amount={`+${convertPriceFromCentToYuan(amount)}`}
      below={<Tag {...topUpStatus(order, payMode === 0)} />}
      onPress={() => navigation.navigate('TopUpLogDetailScreen', { orderNo })}
    />
  );
}
