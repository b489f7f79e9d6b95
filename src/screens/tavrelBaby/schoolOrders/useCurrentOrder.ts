import { useState } from 'react';
import { useRequests } from '#/components/requests/useRequest';
import {
  getOrderDetail,
  type SchoolOrderRow,
  type SchoolPackageOrder,
} from '#/screens/tavrelBaby/requests/schoolPackage';

/**
 * The order of the school's current package: the newest one that was paid. Only an order's details say whether it was paid, so
 * they are loaded one after the other, from the top of the list.
 */
export function useCurrentOrder(rows: readonly SchoolOrderRow[]): SchoolPackageOrder | undefined {
  const [count, setCount] = useState(1);
  const details = useRequests(
    getOrderDetail,
    rows.slice(0, count).map(({ orderId }) => [{ orderId }]),
  );
  if (count < rows.length && details.length === count && details.every((detail) => detail && !isPaid(detail)))
    setCount(count + 1);
  // An order that hasn't loaded yet may be the newest paid one: then there is no result yet.
  return details.find((detail) => !detail || isPaid(detail));
}

const isPaid = ({ order }: SchoolPackageOrder) => order?.payStatus === 1;
