import { useState } from 'react';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { doseStatus } from '#/screens/medicine/doseStatus';
import { medicineDetailApi } from '#/screens/medicine/requests';
import { RequestError } from '#/services/requestClient';
import type { Id } from '#/services/serviceAddresses';

/** The chosen doses that must still be given, as of the last `check`, which loads them again. */
export function useDosesToGive(chosen: readonly Id[]) {
  const [toGive, setToGive] = useState(chosen);
  const { fetchAnswer } = useAnswerCache();
  const mustBeGiven = (registrationId: Id) =>
    fetchAnswer(medicineDetailApi, { registrationId }).then(
      ({ status }) => status === doseStatus.accepted,
      (error) => !(error instanceof RequestError && error.isRefusal), // a refusal: the registration was deleted
    );
  const check = async () => {
    const answers = await Promise.all(toGive.map(mustBeGiven));
    setToGive(toGive.filter((_, index) => answers[index]));
  };
  return { toGive, check };
}
