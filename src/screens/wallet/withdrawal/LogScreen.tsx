import { useNavigation } from '@react-navigation/native';
import { walletImages } from '#/assets/images/wallet';
import type { Navigation } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { Tag } from '#/kit';
import { MoneyRow } from '#/screens/wallet/MoneyRow';
import { MonthChip } from '#/screens/wallet/MonthChip';
import { type WithdrawalRecord, withdrawList } from '#/services/requests/wallet';
import { useMonth } from '#/services/useToday';
import { themeColors } from '#/theme';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { stateFilter } from './withdrawalStatus';

/** The withdrawals of a month. */
export function LogScreen() {
  const [month, setMonth] = useMonth();
  const records = usePaging(withdrawList, ({ page, pageSize }) => [{ page, perPage: pageSize, month }], {
    pageSize: 20,
  });
  return (
    <Container backgroundColor={themeColors.gray50}>
      <MonthChip month={month} onChange={setMonth} />
      <PagedList
        request={records}
        keyExtractor={({ tradeNo }) => tradeNo}
        renderItem={renderRow}
        emptyDataText="暂时没有相关数据"
      />
    </Container>
  );
}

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
