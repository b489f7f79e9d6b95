import { commonImages } from '#/assets/images/common';
import { walletImages } from '#/assets/images/wallet';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Text } from '#/kit';
import { MoneyRow } from '#/screens/wallet/MoneyRow';
import { MonthList } from '#/screens/wallet/MonthList';
import { type BalanceRecord, getAccountRecords } from '#/screens/wallet/requests/records';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { filterType } from './recordTypes';

type Params = {
  /** 1 income, 2 expense. */
  status: number;
};

/** The wallet's income, or its expenses, of one month. */
export function ExpenditureIconScreen({ route }: ScreenProps<'WalletStack', Params>) {
  const { status = 2 } = route.params ?? {};
  useTitle(status === 2 ? '支出' : '收入');
  return (
    <MonthList
      question={getAccountRecords}
      params={{ type: status }}
      keyExtractor={keyOf}
      renderItem={status === 2 ? renderExpense : renderIncome}
    />
  );
}

/** The records have no id. Two records of the same second differ in their balance. */
const keyOf = ({ time, type, amount, balance }: BalanceRecord) => [time, type, amount, balance].join();

const renderIncome = ({ item }: { item: BalanceRecord }) => <Row record={item} isIncome />;
const renderExpense = ({ item }: { item: BalanceRecord }) => <Row record={item} isIncome={false} />;

const Row = ({ record, isIncome }: { record: BalanceRecord; isIncome: boolean }) => (
  <MoneyRow
    icon={isIncome ? commonImages.incomeIcon : walletImages.expenditureIcon}
    title={filterType(record.type)}
    time={record.time}
    amount={`${isIncome ? '+' : ''}${convertPriceFromCentToYuan(record.amount)}`}
    below={
      <Text variant="p4" color="gray300">
        钱包余额：{convertPriceFromCentToYuan(record.balance)}
      </Text>
    }
  />
);
