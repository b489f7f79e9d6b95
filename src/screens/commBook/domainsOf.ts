import type { Id } from '#/services/serviceAddresses';

type Typed = { type: Id; type_name: string };

/** Groups rows by domain: first the domains whose code is a whole number, in ascending order, then the others as they come. */
export function domainsOf<Row extends Typed>(rows: readonly Row[]) {
  const byType: Record<Id, Row[]> = {}; // JavaScript objects list their keys in exactly this order
  for (const row of rows) {
    byType[row.type] ??= [];
    byType[row.type]?.push(row);
  }
  return Object.values(byType).flatMap((group) =>
    group[0] ? [{ type: group[0].type, type_name: group[0].type_name, rows: group }] : [],
  );
}
