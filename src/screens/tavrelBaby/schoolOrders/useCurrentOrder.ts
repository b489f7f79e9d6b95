import { useState } from 'react';
import { useRequests } from '#/components/requests/useRequest';
import {
  getOrderDetail,
  type SchoolOrderRow,
  type SchoolPackageOrder,
} from '#/screens/tavrelBaby/requests/schoolPackage';

/**
 * The order of the package that the school has: the newest one that was paid. Those above it in the list were broken off
 * or wait for their review, which only their details tell: one after the other is asked.
 */
export function useCurrentOrder(rows: readonly SchoolOrderRow[]): SchoolPackageOrder | undefined {
  const [count, setCount] = useState(1);
  const details = useRequests(
    getOrderDetail,
    rows.slice(0, count).map(({ orderId }) => [{ orderId }]),
  );
  if (count < rows.length && details.length === count && details.every((detail) => detail && !isPaid(detail)))
    setCount(count + 1);
  // One that is still to come may be newer than those that have.
  return details.find((detail) => !detail || isPaid(detail));
}

const isPaid = ({ order }: SchoolPackageOrder) => order?.payStatus === 1;
