import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { ListRow, ListSection } from '#/kit';
import { themeColors } from '#/theme';
import type { Shipment } from './useShipment';

/** What the order costs. As long as there is no address, that is only the price of the products. */
export function FeeRows({ shipment }: { shipment: Shipment }) {
  const { fees, isAddressMissing, total } = shipment;
  const { productFee, packFee, deliveryFee, orderAmount } = isAddressMissing
    ? { productFee: total, packFee: '0.00', deliveryFee: '0.00', orderAmount: total }
    : (fees.data ?? { productFee: total });
  const answers = useAnswerCache();
  const hasFailed = fees.hasFailed && orderAmount === undefined;
  const rows = [
    ['商品金额', productFee],
    ['木架费', packFee],
    ['运费', deliveryFee],
  ] as const;
  return (
    <ListSection>
      {rows.map(([title, fee]) => (
        <ListRow key={title} title={title} value={yuan(fee)} placeholder={hasFailed ? '-' : '计算中...'} />
      ))}
      <ListRow
        title="订单金额"
        value={yuan(orderAmount)}
        valueColor={themeColors.dangerColor}
        placeholder={hasFailed ? '计算失败，点击重试' : '计算中...'}
        onPress={hasFailed ? () => answers.retry(fees.reload) : undefined}
      />
    </ListSection>
  );
}

const yuan = (fee?: number | string) => (fee === undefined ? undefined : `¥${fee}`);
