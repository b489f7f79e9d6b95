import { useEffect } from 'react';
import { useRequest } from '#/components/requests/useRequest';
import { getFaceState } from '#/services/requests/faces';
import { useFaceStore } from '#/store/useFaceStore';

/** Whether the school has a terminal that knows faces: as last known, and asked anew whenever the screen is shown. */
export function useFaceTerminal() {
  const { isBindMachine, setIsBindMachine } = useFaceStore();
  const request = useRequest(getFaceState, []);
  const { data, isLoading } = request;
  useEffect(() => {
    if (data) setIsBindMachine(data.status === 1);
  }, [data, setIsBindMachine]);
  return {
    hasTerminal: data ? data.status === 1 : isBindMachine,
    /** False while the first answer is on its way; after a failure, what was known last counts. */
    isKnown: data !== undefined || !isLoading,
    request,
  };
}
