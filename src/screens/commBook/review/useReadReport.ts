import { useEffect, useEffectEvent } from 'react';
import { useSender } from '#/components/requests/useSender';
import { readReport } from '#/screens/commBook/requests/reviews';
import { quietly } from '#/services/pageRequests';
import type { Id } from '#/services/serviceAddresses';
import { isStaff, userStore } from '#/store/userStore';

/** A parent who opens a period has seen it. */
export function useReadReport(periodId: Id) {
  const { send } = useSender();
  const isOfStaff = userStore(isStaff);
  const report = useEffectEvent(() => {
    if (!isOfStaff) quietly(() => send(() => readReport({ periodId }))).catch(() => {}); // the next look tells it again
  });
  useEffect(() => report(), []);
}
