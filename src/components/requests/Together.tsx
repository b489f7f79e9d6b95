import { type ReactNode, useState } from 'react';
import { Loading } from '#/components/page/Loading';
import type { RequestState } from './useRequest';

type Request = Pick<RequestState<unknown>, 'data' | 'answeredAt' | 'isLoading' | 'hasFailed'>;

/**
 * What a late answer would push away under the user's finger: it is drawn once all `requests` have answered, and stays. One
 * that has failed isn't waited for.
 */
export function Together({ requests, children }: { requests: readonly Request[]; children: ReactNode }) {
  const [isThere, setIsThere] = useState(false);
  const isReady = isThere || !requests.some(isAwaited);
  if (isReady && !isThere) setIsThere(true);
  return isReady ? children : <Loading />;
}

/** The same for a `PagedList` or a `Loaded`: the request says that it loads until those for what stands above have answered. */
export const below = <Own extends RequestState<unknown>>(requests: readonly Request[], own: Own): Own =>
  requests.some(isAwaited)
    ? { ...own, data: Array.isArray(own.data) ? NONE : undefined, answeredAt: 0, isLoading: true, hasFailed: false }
    : own;

function isAwaited({ data, answeredAt, isLoading, hasFailed }: Request) {
  const isEmpty = data === undefined || (Array.isArray(data) && data.length === 0 && answeredAt === 0);
  return isEmpty && isLoading && !hasFailed;
}

/** The same one each time: rows that change are drawn anew. */
const NONE: readonly never[] = [];
