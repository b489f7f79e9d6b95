import type { AreaItem } from '#/screens/common/requests';

/** The chosen province, city and district; a place that an area has skipped stays empty. */
export type AreaPath = readonly (AreaItem | undefined)[];

const DISTRICT = 3;

/** Puts an area at the place of its level and drops what was chosen below it. One without a level is a province. */
export function withArea(path: AreaPath, area: AreaItem): AreaPath {
  const place = Math.min(area.level || 1, DISTRICT) - 1;
  return [...Array.from({ length: place }, (_, index) => path[index]), area];
}

export const isWhole = (path: AreaPath) => path.length === DISTRICT;

/** The code whose areas are the choices at a place; 0 asks for the provinces. */
export const parentCodeAt = (path: AreaPath, place: number) => path.slice(0, place).findLast(Boolean)?.areaCode ?? 0;
