/** Opens and closes one sheet. */
export type SheetHandle = { show: () => void; close: () => void };

type MountedSheet = SheetHandle & { id: string; isInView: () => boolean };

let mounted: readonly MountedSheet[] = [];

/**
 * Reaches a sheet by its id, from any code. Ids may repeat: the newest sheet counts, of those on the screen that the
 * user sees if there are any. An id that no sheet has does nothing.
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
