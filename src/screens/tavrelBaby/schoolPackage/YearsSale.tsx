import { useState } from 'react';
import type { RequestState } from '#/components/requests/useRequest';
import { pickOptions, toast } from '#/kit';
import { openOrder, renewalOrder, type SchoolPackage } from '#/screens/tavrelBaby/requests/schoolPackage';
import type { Id } from '#/services/serviceAddresses';
import { today } from '#/services/useToday';
import { OrderForm } from './OrderForm';
import { leastYears, type Offers, yearlyPrice, yearOptions } from './packages';
import type { Ordering } from './useOrdering';

type Props = { isRenewal: boolean; offers: Offers; packages: RequestState<SchoolPackage[]>; ordering: Ordering };

/** Sells a package for some years. */
export function YearsSale({ isRenewal, offers, packages, ordering }: Props) {
  const [choice, setChoice] = useState<{ id?: Id; years?: number }>({});
  const chosen = offers.find(({ id }) => id === choice.id) ?? offers[0];
  const least = leastYears(chosen);
  const { years = least } = choice;
  const { answeredAt } = packages;
  const [lastAnswer, setLastAnswer] = useState(() => ({ answeredAt, day: today() }));
  if (lastAnswer.answeredAt !== answeredAt) setLastAnswer({ answeredAt, day: today() });
  const { day } = lastAnswer;

  const choose = ({ id }: SchoolPackage) => {
    setChoice({ id });
    if (day !== today()) void packages.reload();
  };
  const chooseYear = () =>
    pickOptions({
      title: '请选择套餐年限',
      options: yearOptions(offers),
      value: [years],
      onConfirm([option]) {
        if (!option) return false;
        if (option.value < least) {
          toast.middle(`当前套餐最低年限为${least}年`);
          return false;
        }
        setChoice({ id: chosen.id, years: option.value });
      },
    });

  const [packageId, activeMonths] = [String(chosen.packageId), String(years * 12)];
  return (
    <OrderForm
      offers={offers}
      chosen={chosen}
      onChoose={choose}
      years={years}
      onYears={chooseYear}
      ordering={ordering}
      purchase={{
        contents: { isRenewal, packageId, activeMonths },
        price: { amount: yearlyPrice(chosen) * years, day },
        order: (terms) => (isRenewal ? renewalOrder : openOrder)({ ...terms, packageId, activeMonths }),
      }}
    />
  );
}
