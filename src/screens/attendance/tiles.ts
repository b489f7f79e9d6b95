/** A count with its label. */
export type Tile = { title: string; number: number | string; unit: string };

type Names<Counts> = readonly (readonly [title: string, name: keyof Counts, unit?: string])[];

/** A missing count is shown as 0. Before `counts` has loaded, all tiles show "-". */
export const tilesOf = <Counts extends object>(counts: Counts | undefined, names: Names<Counts>): Tile[] =>
  names.map(([title, name, unit = '人']) => ({ title, number: counts ? Number(counts[name] ?? 0) : '-', unit }));
