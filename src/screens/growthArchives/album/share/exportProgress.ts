import type { Id } from '#/services/serviceAddresses';
import { type Owner, userStorage } from '#/store/userStorage';
import { platformTime } from '#/utils/platformTime';

/** How long the progress of an export is kept after its last update, in ms. */
const MAX_AGE = 600_000;

/**
 * Stores the progress of an album's export, in percent, for users who leave the album and come back. If the device can't store
 * it, the progress is shown only as long as the album stays open.
 */
export function exportProgress(user: Owner, archivesId: Id) {
  const storage = userStorage(user);
  const key = `pdfExport${archivesId}`;
  const remove = () => storage.removeItem(key).catch(() => {});
  return {
    async read(): Promise<number | undefined> {
      const text = await storage.getItem(key).catch(() => null);
      if (text === null) return undefined;
      const { time, percentage } = JSON.parse(text);
      if (platformTime() - time <= MAX_AGE) return percentage;
      await remove();
    },
    save: (percentage: number) =>
      storage.setItem(key, JSON.stringify({ time: platformTime(), percentage })).catch(() => {}),
    remove,
  };
}
