import { Empty } from '#/kit';

/** What parents have bought of the school. */
export const VideoServiceList = () => <Empty emptyText="此功能正在建设中" />;
