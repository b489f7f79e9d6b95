export { FooterLine } from './Footer';
export { Loading } from './Loading';
export { NoData } from './NoData';
export { PullToRefresh } from './PullToRefresh';
export { RefreshListView } from './RefreshListView';
export { RefreshState } from './RefreshState';
