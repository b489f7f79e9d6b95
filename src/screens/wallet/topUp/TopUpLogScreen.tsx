import { useNavigation } from '@react-navigation/native';
import { walletImages } from '#/assets/images/wallet';
import type { Navigation } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { Tag } from '#/kit';
import { MoneyRow } from '#/screens/wallet/MoneyRow';
import { MonthChip } from '#/screens/wallet/MonthChip';
import { type TopUpOrder, topUpRecodeList } from '#/services/requests/wallet';
import { useMonth } from '#/services/useToday';
import { themeColors } from '#/theme';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { topUpStatus } from './topUpOrders';

/** The top-ups of a month, paid or not. */
export function TopUpLogScreen() {
  const [month, setMonth] = useMonth();
  const orders = usePaging(topUpRecodeList, ({ page, pageSize }) => [{ page, perPage: pageSize, month }], {
    pageSize: 20,
  });
  return (
    <Container backgroundColor={themeColors.gray50}>
      <MonthChip month={month} onChange={setMonth} />
      <PagedList
        request={orders}
        keyExtractor={({ orderNo }) => orderNo}
        renderItem={renderRow}
        emptyDataText="暂时没有相关数据"
      />
    </Container>
  );
}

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
