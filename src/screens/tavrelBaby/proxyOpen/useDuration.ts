import { useState } from 'react';
import { pickOption } from '#/components/controls/picker/pickOption';
import type { StaffVideoPackage } from '#/screens/tavrelBaby/requests/proxyOpen';
import type { Id } from '#/services/serviceAddresses';
import { dayComboOpen } from '#/utils/optionTables';
import type { Duration } from './duration';

const types = [
  { title: '按天', value: 0 },
  { title: '按月', value: 1 },
] as const;

/** How long to open the service: a number of days, at the price of the first package, or the months of a package. */
export function useDuration(packages: readonly StaffVideoPackage[]) {
  const [packageType, setPackageType] = useState<0 | 1>(0);
  const [days, setDays] = useState(1);
  const [chosenId, setChosenId] = useState<Id>();
  /** After a switch from a package with a price to free days, the days count as paid until the user chooses their number. */
  const [isPaid, setIsPaid] = useState(false);

  const [first] = packages;
  const monthly = packages.find(({ packageId }) => packageId === chosenId) ?? first;
  const current = packageType === 1 ? monthly : first;
  const isFree = !current?.price && !isPaid;
  const duration: Duration | undefined = current && {
    packageId: current.packageId,
    price: current.price,
    packageType,
    packageDuration: packageType === 1 ? current.duration : days,
    name: packageType === 1 ? current.name : `${days}天`,
  };

  return {
    /** Undefined if there is no package. */
    duration,
    isFree,
    typeName: types[packageType].title,
    isByMonth: packageType === 1,
    days: `${days}天`,
    async chooseType() {
      const type = await pickOption('套餐选择', types, packageType);
      if (type === undefined) return;
      setIsPaid(!isFree);
      setPackageType(type);
    },
    async chooseDays() {
      const count = await pickOption('选择天数', dayComboOpen, days);
      if (count === undefined) return;
      setIsPaid(false);
      setDays(count);
    },
    async chooseMonths() {
      const options = packages.map(({ name, packageId }) => ({ title: name, value: packageId }));
      const id = await pickOption('选择月数', options, monthly?.packageId);
      if (id === undefined) return;
      setIsPaid(false);
      setChosenId(id);
    },
  };
}
