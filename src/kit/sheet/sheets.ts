/** Opens and closes one sheet. */
export type SheetHandle = { show: () => void; close: () => void };

type MountedSheet = SheetHandle & { id: string; isInView: () => boolean };

let mounted: readonly MountedSheet[] = [];

/**
 * Opens and closes a sheet by its id, from any code. If several sheets have the id, the newest one on the visible screen is
 * used, or else the newest of all. An unknown id does nothing.
 */
export const sheets = {
  show: (id: string) => find(id)?.show(),
  hide: (id: string) => find(id)?.close(),
};

export function mountSheet(sheet: MountedSheet) {
  mounted = [...mounted, sheet];
  return () => {
    mounted = mounted.filter((other) => other !== sheet);
  };
}

function find(id: string) {
  const own = mounted.filter((sheet) => sheet.id === id);
  return own.findLast((sheet) => sheet.isInView()) ?? own.at(-1);
}
