import type { Id } from '#/services/serviceAddresses';
import { type Owner, ownStorage } from '#/store/ownStorage';
import { platformTime } from '#/utils/platformTime';

/** An export that nobody has followed for so long, in ms, is forgotten. */
const KEPT = 600_000;

/**
 * How far an album's export has come in per cent, for whoever leaves the album and comes back. Where the device keeps
 * nothing, an export can be followed as long as its album is open.
 */
export function exportProgress(user: Owner, archivesId: Id) {
  const storage = ownStorage(user);
  const key = `pdfExport${archivesId}`;
  const forget = () => storage.removeItem(key).catch(() => {});
  return {
    async read(): Promise<number | undefined> {
      const text = await storage.getItem(key).catch(() => null);
      if (text === null) return undefined;
      const { time, percentage } = JSON.parse(text);
      if (platformTime() - time <= KEPT) return percentage;
      await forget();
    },
    keep: (percentage: number) =>
      storage.setItem(key, JSON.stringify({ time: platformTime(), percentage })).catch(() => {}),
    forget,
  };
}
