import type { AreaItem } from '#/screens/common/requests';

/** The chosen province, city and district; undefined for a level that the chosen area skips. */
export type AreaPath = readonly (AreaItem | undefined)[];

const DISTRICT = 3;

/** Puts an area at the index of its level and drops the areas below it. An area without a level counts as a province. */
export function withArea(path: AreaPath, area: AreaItem): AreaPath {
  const depth = Math.min(area.level || 1, DISTRICT) - 1;
  return [...Array.from({ length: depth }, (_, index) => path[index]), area];
}

export const isComplete = (path: AreaPath) => path.length === DISTRICT;

/** The `parentCode` of the areas that can be chosen at an index; 0 for the provinces. */
export const parentCodeAt = (path: AreaPath, index: number) => path.slice(0, index).findLast(Boolean)?.areaCode ?? 0;
