import { useEffect } from 'react';
import { useReturn } from '#/components/navigation/useReturn';
import { useRequest } from '#/components/requests/useRequest';
import { getFaceState } from '#/services/requests/faces';
import { useFaceStore } from '#/store/useFaceStore';

/** Whether the school has a terminal that knows faces: as last known, and asked anew whenever the screen is shown. */
export function useFaceTerminal() {
  const { isBindMachine, setIsBindMachine } = useFaceStore();
  const request = useRequest(getFaceState, []);
  const { data, reload } = request;
  useReturn(() => void reload());
  useEffect(() => {
    if (data) setIsBindMachine(data.status === 1);
  }, [data, setIsBindMachine]);
  return { hasTerminal: isBindMachine, request };
}
