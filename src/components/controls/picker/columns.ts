/** The names of the fields that identify a record and that label it. */
export type CustField = { value?: string; title?: string };

/** Groups of records, each a record of its own with the group's label as its one key. */
export type Groups<Item> = readonly Readonly<Record<string, readonly Item[]>>[];

/** A record and the label of its group. */
export type Pair<Item> = { one: Item; two: string };

/** Where two wheels stand; the right one, or the only one, comes first. */
export type Rows = readonly [right: number, left: number];

export const labelOfGroup = (group: object = {}) => Object.keys(group)[0] ?? '';

/** What the right wheel holds, or the only one. */
export function itemsOf<Item>(data: readonly Item[] | Groups<Item>, columnNum: number, left: number): readonly Item[] {
  if (columnNum !== 2) return data as readonly Item[];
  const group = (data as Groups<Item>)[left];
  return group?.[labelOfGroup(group)] ?? [];
}

/** The rows for the value that a form holds; what is not found is the first. A number equals its text. */
export function startRows<Item>(
  data: readonly Item[] | Groups<Item>,
  columnNum: number,
  value: unknown,
  idField: string,
): Rows {
  const { one, two } = columnNum === 2 ? ((value ?? {}) as Partial<Pair<Item>>) : {};
  const idOf = (item: unknown) => String((item as Record<string, unknown> | undefined)?.[idField]);
  const wanted = columnNum === 2 ? idOf(one) : String(value);
  const left = columnNum === 2 ? rowOf(data, (group) => labelOfGroup(group as object) === two) : 0;
  return [rowOf(itemsOf(data, columnNum, left), (item) => idOf(item) === wanted), left];
}

const rowOf = (items: readonly unknown[], isWanted: (item: unknown) => boolean) =>
  Math.max(items.findIndex(isWanted), 0);
