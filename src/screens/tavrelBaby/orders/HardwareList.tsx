import { Empty } from '#/kit';

/** What the school has ordered in the device shop. */
export const HardwareList = () => <Empty emptyText="此功能正在建设中" />;
