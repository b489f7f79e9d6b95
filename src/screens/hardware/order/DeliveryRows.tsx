import { pickOption } from '#/components/controls/picker/pickOption';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { ListRow } from '#/kit';
import { freightPaymentFilter } from '#/utils/codeTables';
import { choicesFor, deliveryName, deliveryPaidBy, FREIGHT } from './deliveryRule';
import type { Shipment } from './useShipment';

/** How the order is delivered. A row can't be pressed if the products or the other rows leave no choice. */
export function DeliveryRows({ shipment }: { shipment: Shipment }) {
  const { rule, delivery, chooseDelivery, carriers, carrier, chooseCarrier } = shipment;
  const { delivery_pay_type, delivery_type } = delivery;
  const { payments, kinds } = choicesFor(rule, delivery);

  const choosePayment = async () => {
    const chosen = await pickOption('选择运费付款方式', payments, delivery_pay_type);
    if (chosen) chooseDelivery(deliveryPaidBy(chosen));
  };
  const chooseKind = async () => {
    const chosen = await pickOption('选择配送方式', kinds, delivery_type);
    if (chosen) chooseDelivery({ delivery_pay_type, delivery_type: chosen });
  };
  const names = carriers.data ?? [];
  const pickCarrier = async () => {
    const options = names.map((name) => ({ title: name, value: name }));
    const chosen = await pickOption('选择快递/物流', options, carrier);
    if (chosen) chooseCarrier(chosen);
  };
  const isFreight = delivery_type === FREIGHT;
  const answers = useAnswerCache();
  const hasFailed = carrier === undefined && carriers.hasFailed;
  const canPick = kinds.length > 0 && !isFreight && names.length > 0;
  return (
    <>
      <ListRow
        title="运费付款方式"
        value={freightPaymentFilter(delivery_pay_type)}
        onPress={payments.length > 0 ? choosePayment : undefined}
      />
      <ListRow
        title="配送方式"
        value={deliveryName(delivery_type)}
        onPress={kinds.length > 0 ? chooseKind : undefined}
      />
      <ListRow
        title="快递/物流公司"
        value={isFreight && carrier ? '物流' : carrier}
        placeholder={hasFailed ? '加载失败，点击重试' : '加载中...'}
        onPress={hasFailed ? () => answers.retry(carriers.reload) : canPick ? pickCarrier : undefined}
      />
    </>
  );
}
