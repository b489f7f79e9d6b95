import { useState } from 'react';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { doseStatus } from '#/screens/medicine/doseStatus';
import { medicineDetailApi } from '#/screens/medicine/requests';
import { RequestError } from '#/services/requestClient';
import type { Id } from '#/services/serviceAddresses';

/** The chosen doses that must still be given, as of the last `check`, which asks the platform again. */
export function useStillWaiting(chosen: readonly Id[]) {
  const [waiting, setWaiting] = useState(chosen);
  const { fetchAnswer } = useAnswerCache();
  const isWaiting = (registrationId: Id) =>
    fetchAnswer(medicineDetailApi, { registrationId }).then(
      ({ status }) => status === doseStatus.accepted,
      (error) => !(error instanceof RequestError && error.isRefusal), // a refusal: it was deleted
    );
  const check = async () => {
    const answers = await Promise.all(waiting.map(isWaiting));
    setWaiting(waiting.filter((_, place) => answers[place]));
  };
  return { waiting, check };
}
