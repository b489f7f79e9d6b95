/** One count with what it is called. */
export type Tile = { title: string; number: number | string; unit: string };

type Names<Counts> = readonly (readonly [title: string, name: keyof Counts, unit?: string])[];

/** What is missing counts as 0; nothing is counted before the counts have come. */
export const tilesOf = <Counts extends object>(counts: Counts | undefined, names: Names<Counts>): Tile[] =>
  names.map(([title, name, unit = '人']) => ({ title, number: counts ? Number(counts[name] ?? 0) : '-', unit }));
