import { Empty } from '#/kit';
import type { Id } from '#/services/serviceAddresses';

/** What the school has ordered in the device shop at once. */
export const HardwareDetail = (_: { orderId: Id }) => <Empty emptyText="此功能正在建设中" />;
