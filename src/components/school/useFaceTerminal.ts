import { useEffect } from 'react';
import { type RequestState, useRequest } from '#/components/requests/useRequest';
import { getFaceState } from '#/services/requests/terminal';
import { useFaceStore } from '#/store/useFaceStore';

/**
 * Whether the school has a terminal that recognizes faces; it is asked again whenever the screen is shown. If there was one the
 * last time, it counts until the answer comes, and if the request fails.
 */
export function useFaceTerminal(): RequestState<boolean> {
  const { isBindMachine, setIsBindMachine } = useFaceStore();
  const request = useRequest(getFaceState, []);
  const { data } = request;
  useEffect(() => {
    if (data) setIsBindMachine(data.status === 1);
  }, [data, setIsBindMachine]);
  return { ...request, data: data ? data.status === 1 : isBindMachine || undefined };
}
