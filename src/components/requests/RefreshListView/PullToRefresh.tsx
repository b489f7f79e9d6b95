/** Pull to refresh, for the `refreshControl` of a scroll view. */
export { RefreshControl as PullToRefresh } from 'react-native';
