/** The pull-down of a scroll view, for its `refreshControl`. */
export { RefreshControl as PullToRefresh } from 'react-native';
