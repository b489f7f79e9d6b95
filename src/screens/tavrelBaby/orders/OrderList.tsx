import { Empty } from '#/kit';

/** The school's own camera packages. */
export const OrderList = () => <Empty emptyText="此功能正在建设中" />;
