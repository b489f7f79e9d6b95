import { Empty } from '#/kit';
import type { Id } from '#/services/serviceAddresses';

/** A camera package that the school has ordered. */
export const TavrelDetail = (_: { orderId: Id }) => <Empty emptyText="此功能正在建设中" />;
