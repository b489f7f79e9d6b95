import { useState } from 'react';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { getAmount, type SchoolPackage, upgradeOrder } from '#/screens/tavrelBaby/requests/schoolPackage';
import type { Id } from '#/services/serviceAddresses';
import { openingDay, today } from '#/services/useToday';
import { OrderForm } from './OrderForm';
import type { Offers } from './packages';
import type { Ordering } from './useOrdering';

type Props = { orderId: Id; offers: Offers; ordering: Ordering };

/** Sells a package with more cameras for the time that is left of an order. */
export function UpgradeSale({ orderId: oldOrderId, offers, ordering }: Props) {
  /** `before`: the previous choice whose price is known. It is chosen again if the price of the new one fails to load. */
  const [choice, setChoice] = useState<{ id: Id; before?: Id }>({ id: offers[0].id });
  const chosen = offers.find(({ id }) => id === choice.id) ?? offers[0];
  const newPackageId = String(chosen.packageId);
  const quote = useRequest(getAmount, [{ oldOrderId, newPackageId }], { hold: 'page' });
  const { data: answer, hasFailed } = quote;
  if (!answer && choice.before === undefined) return <Loaded request={quote}>{() => null}</Loaded>;
  if (!answer && hasFailed && choice.before !== undefined) setChoice({ id: choice.before });

  const price = answer && { amount: Math.max(answer.amount, 0), day: openingDay(answer.serverTimestamp) };
  const choose = ({ id }: SchoolPackage) => {
    if (id !== chosen.id) setChoice({ id, before: answer ? chosen.id : choice.before });
    else if (price?.day !== today()) void quote.reload();
  };
  return (
    <OrderForm
      offers={offers}
      chosen={chosen}
      onChoose={choose}
      years={answer?.years}
      isUpgrade
      ordering={ordering}
      purchase={{
        contents: { oldOrderId, newPackageId },
        price,
        order: (terms) => upgradeOrder({ ...terms, oldOrderId, newPackageId }),
      }}
    />
  );
}
