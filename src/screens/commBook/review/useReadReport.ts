import { useEffect, useEffectEvent } from 'react';
import { useSender } from '#/components/requests/useSender';
import { readReport } from '#/screens/commBook/requests/reviews';
import { quietly } from '#/services/pageRequests';
import type { Id } from '#/services/serviceAddresses';
import { isStaff, userStore } from '#/store/userStore';

/** Reports to the platform that a parent has seen the period. */
export function useReadReport(periodId: Id) {
  const { send } = useSender();
  const isOfStaff = userStore(isStaff);
  const report = useEffectEvent(() => {
    if (!isOfStaff) quietly(() => send(() => readReport({ periodId }))).catch(() => {}); // the next visit reports it again
  });
  useEffect(() => report(), []);
}
