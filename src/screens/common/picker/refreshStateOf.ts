import { RefreshState } from '#/components/requests/RefreshListView';

/** How a list that comes with one answer looks. */
export function refreshStateOf(request: { isLoading: boolean; hasFailed: boolean }, count: number) {
  if (request.isLoading) return RefreshState.FirstRefreshing;
  if (request.hasFailed) return RefreshState.Failure;
  return count > 0 ? RefreshState.Idle : RefreshState.EmptyData;
}
